#include "game/events/machine/running/EventMachineEventsProvider.h"

#include "game/events/machine/running/EventMachineEventTimers.h"
#include "game/events/machine/schedule/EventMachineEventsSource.h"

void EventMachineEventsProvider::ScopeWithoutEvent::RollbackRemoving() const
{
    if (!Event)
        return;
    Provider.Model().AddActiveEvent(Event);
    Provider.SaveModel();
}

EventRecord EventMachineEventsProvider::GetActiveEvent(EventMechanicType type) const
{
    const auto found = std::ranges::find(GetActiveEvents(), type, &EventMachineEvent::EventMechanicType);
    return found == GetActiveEvents().end() ? nullptr : *found;
}

bool EventMachineEventsProvider::HasPromotion() const
{
    return std::ranges::count(
               GetActiveEvents(), EventMachineEventMechanicType::Promotion, &EventMachineEvent::MechanicType) > 0;
}

bool EventMachineEventsProvider::HasCyclicalEvent() const
{
    return std::ranges::count(GetActiveEvents(), EventMachineEventType::Cyclical, &EventMachineEvent::EventType) > 0;
}

bool EventMachineEventsProvider::HasNoParallelEvent() const
{
    const auto types = _utilities.GetNoParallelTypes();
    return std::ranges::any_of(
        GetActiveEvents(),
        [&](const EventRecord& event)
        {
            return event->EventState != EventMachineEventState::End &&
                   std::ranges::count(types, event->EventMachineMechanicType) > 0;
        });
}

void EventMachineEventsProvider::StartEvent(const EventMachineEvent& event)
{
    Model().AddActiveEvent(std::make_shared<EventMachineEvent>(event));
    _eventTimers.AddMainEventTimer(event);
    SaveModel();
}

void EventMachineEventsProvider::MarkStartedEventsAsRestored()
{
    for (const EventRecord& event : GetActiveEvents())
        if (event->EventState == EventMachineEventState::Started)
            event->SetState(EventMachineEventState::Restored);
    SaveModel();
}

void EventMachineEventsProvider::AdjustToClock()
{
    if (!_time.IsSet())
        return;
    const TimeSpan zone = _time.ZoneOffset();
    const TimeSpan zoneChange = zone - std::exchange(_zone, zone);
    const DateTime now = _time.Now();
    for (const EventRecord& event : GetActiveEvents())
    {
        event->Move(zoneChange);
        if (event->PeriodStart() + event->MovedBack <= now)
            event->Move(std::exchange(event->MovedBack, TimeSpan()));
        else if (const TimeSpan ahead = event->PeriodStart() - now; ahead > TimeSpan())
        {
            event->Move(-ahead);
            event->MovedBack = std::max(event->MovedBack, ahead);
        }
    }
    SaveModel();
}

void EventMachineEventsProvider::MarkPassedEvents()
{
    for (const EventRecord& event : GetActiveEvents())
        if (_time.ElapsedTime(event->MainDuration.Start) >= event->EndTime() - event->MainDuration.Start)
            event->SetState(EventMachineEventState::End);
    SaveModel();
}

EventRecord EventMachineEventsProvider::UpdateEventState(EventMechanicType type, EventMachineEventState state)
{
    const EventRecord event = GetActiveEvent(type);
    if (!event)
        return nullptr;
    if (state == EventMachineEventState::PostTime)
        event->SetPostDuration(_time.Now());
    else
        event->SetState(state);
    SaveModel();
    return event;
}

EventMachineEventsProvider::ScopeWithoutEvent EventMachineEventsProvider::TakeOutEvent(EventMechanicType type)
{
    const EventRecord event = GetActiveEvent(type);
    RemoveEvent(event);
    return {*this, event};
}

void EventMachineEventsProvider::RemoveEvent(const EventRecord& event)
{
    if (Model().RemoveActiveEvent(event))
        SaveModel();
}
