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
        const MyDtTime& time)
        : _eventsSource(source),
          _eventTimers(timers),
          _utilities(utilities),
          _time(time),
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
    // After a flight the dates move along, so that an event goes on as long as before. A main period or post time that
    // lies ahead, because the clock is behind or was ahead, begins now, and stands as planned when its date has come.
    void FollowClock();
    // Those whose post time is over end.
    void MarkPassedEvents();
    EventRecord UpdateEventState(EventMechanicType type, EventMachineEventState state);
    ScopeWithoutEvent Without(EventMechanicType type);
    void RemoveEvent(const EventRecord& event);

private:
    EventMachineModel& Model() const { return _eventsSource.GetModel(); }
    void SaveModel() { _eventsSource.SaveModel(); }

    IEventMachineModelSource& _eventsSource;
    EventMachineEventTimers& _eventTimers;
    const EventMachineEventUtilities& _utilities;
    const MyDtTime& _time;
    // By the last look.
    TimeSpan _zone;
};
