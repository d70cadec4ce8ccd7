#pragma once

#include "base/container/Container.h"
#include "game/events/machine/EventMachineEvent.h"
#include "kit/time/timers/RealTimeTimerController.h"

// Notices when the main period or the post time of a running event is over. The timers are not restored from their own
// saved state, but recreated from the saved events at each start of the game.
class EventMachineEventTimers : public Object, public ITickable
{
public:
    EventMachineEventTimers(const RealTimeTimerFactory& factory, const MyDtTime& time)
        : _timerFactory(factory),
          _time(time)
    {
    }

    Event<EventMachineMechanicType> EventPostStarted;
    Event<EventMachineMechanicType> EventEnd;

    // Each replaces an older one of that type.
    void AddMainEventTimer(const EventMachineEvent& event);
    void AddPostEventTimer(const EventMachineEvent& event);
    void RemoveMainEventTimer(EventMachineMechanicType type) { RemoveTimer(_mainEventTimers, type); }
    void RemovePostEventTimer(EventMachineMechanicType type) { RemoveTimer(_postEventTimers, type); }
    // Shortens the main period to the time between the given moment and now. If that moment is now, it ends at once.
    void SetMainEventTimerEnd(EventMachineMechanicType type, DateTime time);

    // A post time that is already over ends in the same tick as its main period.
    void Tick() override;

private:
    struct EventMechanicTimer
    {
        EventMachineMechanicType MechanicType;
        std::shared_ptr<RealTimeTimerController> TimerController;
    };
    using Timers = std::vector<EventMechanicTimer>;

    void AddTimer(Timers& timers, const DatePeriod& period, const std::string& name, EventMachineMechanicType type);
    static void RemoveTimer(Timers& timers, EventMachineMechanicType type);
    static void UpdateTimers(Timers& timers, const Event<EventMachineMechanicType>& onEnd);

    const RealTimeTimerFactory& _timerFactory;
    const MyDtTime& _time;
    Timers _mainEventTimers;
    Timers _postEventTimers;
};
