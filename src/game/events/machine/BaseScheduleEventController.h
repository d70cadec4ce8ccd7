#pragma once

#include "base/events/Event.h"
#include "game/events/machine/EventMachineEvent.h"

#include <functional>

class EventMechanicsPlayerSettings;
class MyDtTime;

constexpr const char* EventMachineTag = "[EventMachine]";

class IScheduleEventController
{
public:
    virtual ~IScheduleEventController() = default;

    virtual EventMechanicType Type() const = 0;
};

// What one kind of event means to the player. The machine tells it of start or restore first, then of expiry (many
// times) and finish. It is a service of the main scene:
//
//     scene.Bind<MarathonEventController, BaseScheduleEventController>();
class BaseScheduleEventController : public Object, public IScheduleEventController
{
public:
    BaseScheduleEventController(const MyDtTime& time, EventMechanicsPlayerSettings& mechanics)
        : _time(time),
          _mechanics(mechanics)
    {
    }

    ::Event<> Finished;
    ::Event<> OnFinalizedEvent;

    EventMechanicType Type() const override { return EventMechanicType::None; }
    // Whether it puts something on the letters.
    virtual bool AffectsLevels() const { return false; }
    // The player has said "Not now".
    virtual bool IsSuspended() const { return false; }
    virtual bool IsFinalized() const { return _isFinalized; }
    virtual void SetFinalized(bool value) { _isFinalized = value; }
    // Whether the player takes part. Whoever does not has no result to see.
    virtual bool HasJoined() const { return true; }
    // While a reward waits, no other event pushes this one out.
    virtual bool HasReward() const { return false; }

    // For the machine.
    void OnStart(EventRecord event);
    void OnRestore(EventRecord event);
    virtual void OnExpire() {}
    virtual void OnFinish();
    bool CanBeEnded() const;

    // Settles the result; each kind of event decides when.
    virtual void FinalizeEvent();
    bool IsFinalDialogShown() const;
    void OnFinalDialogShown();

    // False before the machine is ready and after the finish. Without any event so far it reads as expired.
    bool HasEvent() const
    {
        return _event->EventMechanicType != EventMechanicType::None && State() != EventMachineEventState::End;
    }
    EventMachineEventState State() const { return _event->EventState; }

    DateTime StartDate() const { return _event->MainDuration.Start; }
    TimeSpan ActiveDuration() const { return _event->MainDuration.Diff(); }
    TimeSpan PostDuration() const { return _event->PostTimeDuration; }
    TimeSpan FullDuration() const { return ActiveDuration() + PostDuration(); }
    TimeSpan SpendTime() const;
    TimeSpan RestTime() const { return ActiveDuration() - SpendTime(); }
    TimeSpan RestPostTime() const { return FullDuration() - SpendTime(); }
    bool IsExpired() const { return SpendTime() > ActiveDuration(); }
    bool IsFinished() const { return SpendTime() > FullDuration(); }
    // Its time is up, and the player has no part in what follows.
    bool IsMissed() const { return IsExpired() && !HasJoined(); }

    // For dialogs, see StayWhile: until the main period of this very event is over, or until the event has gone. The
    // next one may have begun by then.
    std::function<bool()> WhileRunning() const;
    std::function<bool()> WhileThere() const;

protected:
    virtual void OnStart() { SetFinalized(false); }
    virtual void OnRestore() {}

    const EventRecord& Record() const { return _event; }
    const MyDtTime& Time() const { return _time; }
    EventMechanicsPlayerSettings& Mechanics() const { return _mechanics; }

private:
    const MyDtTime& _time;
    EventMechanicsPlayerSettings& _mechanics;
    EventRecord _event = std::make_shared<EventMachineEvent>();
    bool _isFinalized = false;
};
