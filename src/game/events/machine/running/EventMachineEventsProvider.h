#pragma once

#include "game/events/machine/EventMachineModelSourcePrefs.h"
#include "kit/time/MyDtTime.h"

class EventMachineEventTimers;
class EventMachineEventUtilities;

// The one road by which running events change; each change is saved.
class EventMachineEventsProvider : public Object
{
public:
    // An event that was taken out to see what could start in its place.
    struct ScopeWithoutEvent
    {
        EventMachineEventsProvider& Provider;
        // Null if there was none.
        EventRecord Event;

        // It comes back as the last one.
        void RollbackRemoving() const;
    };

    EventMachineEventsProvider(
        IEventMachineModelSource& source, EventMachineEventTimers& timers, const EventMachineEventUtilities& utilities,
        const MyDtTime& time, const Clocks& clocks)
        : _eventsSource(source),
          _eventTimers(timers),
          _utilities(utilities),
          _time(time),
          _clocks(clocks),
          _zone(time.ZoneOffset())
    {
    }

    const std::vector<EventRecord>& GetActiveEvents() const { return Model().ActiveEvents(); }
    // Null if there is none.
    EventRecord GetActiveEvent(EventMechanicType type) const;
    bool HasActiveEvent(EventMechanicType type) const { return GetActiveEvent(type) != nullptr; }
    bool HasPromotion() const;
    bool HasCyclicalEvent() const;
    bool HasNoParallelEvent() const;

    void StartEvent(const EventMachineEvent& event);
    void MarkStartedEventsAsRestored();
    // After a flight or when the clock was set the dates move along, so that an event goes on as long as before. A main
    // period or post time that lies ahead begins now, and stands as planned again when its date has come.
    void FollowClock();
    // Those whose post time is over end.
    void MarkPassedEvents();
    EventRecord UpdateEventState(EventMechanicType type, EventMachineEventState state);
    ScopeWithoutEvent Without(EventMechanicType type);
    void RemoveEvent(const EventRecord& event);

private:
    // Since the last look, by hand or by the network. What has passed, also asleep, does not count. Nor does a clock
    // that is set back to before where it stood: it was ahead when the game started, and the dates are right.
    TimeSpan ClockWasSetBy();
    EventMachineModel& Model() const { return _eventsSource.GetModel(); }
    void SaveModel() { _eventsSource.SaveModel(); }

    IEventMachineModelSource& _eventsSource;
    EventMachineEventTimers& _eventTimers;
    const EventMachineEventUtilities& _utilities;
    const MyDtTime& _time;
    const Clocks& _clocks;
    // By the last look.
    TimeSpan _zone;
    // What the clock would have shown when the game started, by the earliest of all looks, and how far it was ahead of
    // that at the last one.
    DateTime _earliestStart = DateTime::Max();
    TimeSpan _ahead;
};
