#pragma once

#include "game/events/machine/schedule/EventsProcessorBase.h"

class EventMachineEventUtilities;

// Dated events: of those that overlap, one of a higher priority keeps the others from starting.
class EventMachineSingleEventsProcessor : public EventsProcessorBase
{
public:
    explicit EventMachineSingleEventsProcessor(const EventMachineEventUtilities& utilities) : _utilities(utilities) {}

    EventMachineEventMechanicType MechanicType() const override { return EventMachineEventMechanicType::Event; }
    int UpdateOrder() const override { return 0; }

private:
    bool Handles(const EventMachineEventConfig& entry) const override
    {
        return entry.EventType == EventMachineEventType::Single;
    }
    EventMachineOperationResult CanStartEvent(
        DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const override;

    const EventMachineEventUtilities& _utilities;
};

// Weekly events: one at a time, and none that would reach into a dated one.
class EventMachineCyclicalEventsProcessor : public EventsProcessorBase
{
public:
    explicit EventMachineCyclicalEventsProcessor(const EventMachineEventUtilities& utilities) : _utilities(utilities) {}

    EventMachineEventMechanicType MechanicType() const override { return EventMachineEventMechanicType::Event; }
    int UpdateOrder() const override { return 1; }

private:
    bool Handles(const EventMachineEventConfig& entry) const override
    {
        return entry.EventType == EventMachineEventType::Cyclical;
    }
    EventMachineOperationResult CanStartUpdating() const override;
    EventMachineOperationResult CanStartEvent(
        DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const override;

    const EventMachineEventUtilities& _utilities;
};

// Starts the events that set the times of offers, one at a time.
class EventMachinePromotionsProcessor : public EventsProcessorBase
{
public:
    EventMachineEventMechanicType MechanicType() const override { return EventMachineEventMechanicType::Promotion; }
    int UpdateOrder() const override { return 0; }

private:
    bool Handles(const EventMachineEventConfig&) const override { return true; }
    EventMachineOperationResult CanStartUpdating() const override;
    EventMachineOperationResult CanStartEvent(
        DateTime, EventMachineMechanicType, const EventMachineEventConfig&) const override
    {
        return CanStartUpdating();
    }
};

// All processors, in their order.
class EventMachineEventProcessors : public Object
{
public:
    explicit EventMachineEventProcessors(std::vector<IEventsProcessor*> eventProcessors);

    void ProcessEvents(EventMachineEventMechanicType mechanicType, DateTime now);
    bool CanStartAnyEvent(EventMachineEventMechanicType mechanicType, DateTime now) const;
    bool IsEventAvailable(EventMachineMechanicType type, DateTime now) const;

private:
    std::vector<IEventsProcessor*> _eventProcessors;
};
