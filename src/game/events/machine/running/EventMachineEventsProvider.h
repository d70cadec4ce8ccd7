#pragma once

#include "game/events/machine/EventMachineModelSourcePrefs.h"
#include "kit/time/MyDtTime.h"

class EventMachineEventTimers;
class EventMachineEventUtilities;

// All changes to the running events go through this class, which saves each of them.
class EventMachineEventsProvider : public Object
{
public:
    // An event that was taken out to see what could start in its place.
    struct ScopeWithoutEvent
    {
        EventMachineEventsProvider& Provider;
        // Null if there was none.
        EventRecord Event;

        // Puts the event back, at the end of the list.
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
    // After a change of time zone, events keep their remaining time. A period whose start lies ahead because the clock
    // was changed begins now, and returns to its planned dates once these have come.
    void AdjustToClock();
    // Ends the events whose post time is over.
    void MarkPassedEvents();
    EventRecord UpdateEventState(EventMechanicType type, EventMachineEventState state);
    ScopeWithoutEvent TakeOutEvent(EventMechanicType type);
    void RemoveEvent(const EventRecord& event);

private:
    EventMachineModel& Model() const { return _eventsSource.GetModel(); }
    void SaveModel() { _eventsSource.SaveModel(); }

    IEventMachineModelSource& _eventsSource;
    EventMachineEventTimers& _eventTimers;
    const EventMachineEventUtilities& _utilities;
    const MyDtTime& _time;
    // The time zone at the last call of AdjustToClock.
    TimeSpan _zone;
};
