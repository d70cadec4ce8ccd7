#pragma once

#include "base/events/Event.h"
#include "game/events/machine/EventMachineEvent.h"

class EventMachineEventProcessors;
class EventMachineEventTimers;
class EventMachineEventsProvider;
class GlobalEventManager;
class MyDtTime;

// The events that are to be announced after an update.
class EventMachineUpdatedContext
{
public:
    EventMachineUpdatedContext(EventMachineEventsProvider& events, EventMachineEventMechanicType filter)
        : _events(events),
          _filter(filter)
    {
    }

    std::vector<EventRecord> Events() const;
    void OnEventsPublished() const;

private:
    EventMachineEventsProvider& _events;
    EventMachineEventMechanicType _filter;
};

// Decides which events run; it knows nothing of what they mean.
class IEventMachine
{
public:
    virtual ~IEventMachine() = default;

    // Raised when a main period or a post time is over.
    Event<EventRecord> EventChanged;

    virtual EventMachineUpdatedContext Initialize() = 0;
    virtual EventMachineUpdatedContext UpdateEvents(DateTime now, EventMachineEventMechanicType mechanicType) = 0;
    // Removes an event that is over, or one in whose place another could start.
    virtual bool TryEndEvent(DateTime now, EventMechanicType type) = 0;
    virtual bool IsEventAvailable(DateTime now, EventMachineMechanicType type) const = 0;
    virtual void Terminate(EventMachineMechanicType type) = 0;
};

class EventMachineDefault : public Object, public IEventMachine
{
public:
    EventMachineDefault(
        EventMachineEventsProvider& events, EventMachineEventTimers& timers, EventMachineEventProcessors& processors,
        const MyDtTime& time, GlobalEventManager& application);

    EventMachineUpdatedContext Initialize() override;
    EventMachineUpdatedContext UpdateEvents(DateTime now, EventMachineEventMechanicType mechanicType) override;
    bool TryEndEvent(DateTime now, EventMechanicType type) override;
    bool IsEventAvailable(DateTime now, EventMachineMechanicType type) const override;
    void Terminate(EventMachineMechanicType type) override;

private:
    void OnAppPause(bool isPaused);
    void StartTimers();
    void EventTimersOnEventPostStarted(EventMachineMechanicType type);
    void EventTimersOnEventEnd(EventMachineMechanicType type) { OnEventChanged(type, EventMachineEventState::End); }
    EventRecord OnEventChanged(EventMachineMechanicType type, EventMachineEventState state);

    EventMachineEventsProvider& _eventsProvider;
    EventMachineEventTimers& _eventTimers;
    EventMachineEventProcessors& _eventProcessors;
    const MyDtTime& _time;
    GlobalEventManager& _application;
};
