#include "game/events/machine/schedule/EventMachineEventProcessors.h"

#include "base/text/Format.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"
#include "game/events/machine/schedule/EventMachineEventsSource.h"

EventMachineOperationResult EventMachineSingleEventsProcessor::CanStartEvent(
    DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const
{
    const auto own = static_cast<const EventMachineSingleEventConfig&>(entry).GetCurrentEventPeriod(now);
    for (const EventMachineEventStartInfo& other : _utilities.GetSingleEventsInPeriod(now, own.Duration, type))
        if (other.Priority > own.Priority)
            return EventMachineOperationResult::Error(
                Format("Single event with priority {0} ", other.Priority) +
                Format("overlaps {0} with priority {1}", EnumName(type), own.Priority));
    return EventMachineOperationResult::Success();
}

EventMachineOperationResult EventMachineCyclicalEventsProcessor::CanStartUpdating() const
{
    if (RunningEvents().HasNoParallelEvent())
        return EventMachineOperationResult::Error("No parallel event is now active");
    if (RunningEvents().HasCyclicalEvent())
        return EventMachineOperationResult::Error("Cyclical event is now active");
    return EventMachineOperationResult::Success();
}

EventMachineOperationResult EventMachineCyclicalEventsProcessor::CanStartEvent(
    DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const
{
    if (RunningEvents().HasCyclicalEvent())
        return EventMachineOperationResult::Error("There is active cyclical event already");
    if (_utilities.GetNextSingleEvent(now).IncludesEvent(entry, now))
        return EventMachineOperationResult::Error(Format("Single event includes {0} tail", EnumName(type)));
    return EventMachineOperationResult::Success();
}

EventMachineOperationResult EventMachinePromotionsProcessor::CanStartUpdating() const
{
    if (RunningEvents().HasPromotion())
        return EventMachineOperationResult::Error("There is active promotion already");
    return EventMachineOperationResult::Success();
}

EventMachineEventProcessors::EventMachineEventProcessors(std::vector<IEventsProcessor*> eventProcessors)
    : _eventProcessors(std::move(eventProcessors))
{
    std::ranges::stable_sort(_eventProcessors, {}, &IEventsProcessor::UpdateOrder);
}

void EventMachineEventProcessors::ProcessEvents(EventMachineEventMechanicType mechanicType, DateTime now)
{
    for (IEventsProcessor* processor : _eventProcessors)
        if (processor->MechanicType() == mechanicType)
            processor->UpdateAllEvents(now);
}

bool EventMachineEventProcessors::CanStartAnyEvent(EventMachineEventMechanicType mechanicType, DateTime now) const
{
    return std::ranges::any_of(
        _eventProcessors, [&](const IEventsProcessor* processor)
        { return processor->MechanicType() == mechanicType && processor->CanStartAnyEvent(now); });
}

bool EventMachineEventProcessors::IsEventAvailable(EventMachineMechanicType type, DateTime now) const
{
    return std::ranges::any_of(
        _eventProcessors, [&](const IEventsProcessor* processor) { return processor->IsEventAvailable(type, now); });
}
