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

// What one kind of event means to the player. The event machine first calls OnStart or OnRestore, then OnExpire (many
// times) and OnFinish. Each kind of event is a service of the main scene:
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
    // Whether the event puts items on letters.
    virtual bool AffectsLevels() const { return false; }
    // Whether the event is on hold because the player answered "Not now".
    virtual bool IsSuspended() const { return false; }
    virtual bool IsFinalized() const { return _isFinalized; }
    virtual void SetFinalized(bool value) { _isFinalized = value; }
    // Whether the player takes part. If not, there is no result to show.
    virtual bool HasJoined() const { return true; }
    // While a reward is waiting, no other event replaces this one.
    virtual bool HasReward() const { return false; }

    // Called by the event machine.
    void OnStart(EventRecord event);
    void OnRestore(EventRecord event);
    virtual void OnExpire() {}
    virtual void OnFinish();
    bool CanBeEnded() const;

    // Settles the result; each kind of event decides when.
    virtual void FinalizeEvent();
    bool IsFinalDialogShown() const;
    void OnFinalDialogShown();

    // False before the event machine is ready and after the event has finished. Until the first event, IsExpired is
    // true.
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
    // Whether the event has expired without the player having joined.
    bool IsMissed() const { return IsExpired() && !HasJoined(); }

    // Conditions for a dialog's StayWhile: true until this event's main period is over, or until the event is gone. A
    // later event of the same kind does not count.
    std::function<bool()> WhileRunning() const;
    std::function<bool()> WhileEventExists() const;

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
