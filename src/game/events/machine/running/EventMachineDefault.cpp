#include "game/events/machine/running/EventMachineDefault.h"

#include "game/events/machine/EventMachineMapper.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"
#include "game/events/machine/running/EventMachineEventTimers.h"
#include "game/events/machine/schedule/EventMachineEventProcessors.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/time/MyDtTime.h"

std::vector<EventRecord> EventMachineUpdatedContext::Events() const
{
    std::vector<EventRecord> events = _events.GetActiveEvents();
    if (_filter != EventMachineEventMechanicType::All)
        std::erase_if(events, [&](const EventRecord& event) { return event->MechanicType != _filter; });
    return events;
}

void EventMachineUpdatedContext::OnEventsPublished() const
{
    _events.MarkStartedEventsAsRestored();
}

EventMachineDefault::EventMachineDefault(
    EventMachineEventsProvider& events, EventMachineEventTimers& timers, EventMachineEventProcessors& processors,
    const MyDtTime& time, GlobalEventManager& application)
    : _eventsProvider(events),
      _eventTimers(timers),
      _eventProcessors(processors),
      _time(time),
      _application(application)
{
    timers.EventPostStarted.Add(this, &EventMachineDefault::EventTimersOnEventPostStarted);
    timers.EventEnd.Add(this, &EventMachineDefault::EventTimersOnEventEnd);
    // Registered here, before any view of an event, so that the views find the dates already corrected.
    application.OnAppPause.Add(
        &events, [](EventMachineEventsProvider& self, bool isPaused) { isPaused ? void() : self.AdjustToClock(); });
}

EventMachineUpdatedContext EventMachineDefault::Initialize()
{
    _eventsProvider.AdjustToClock();
    _eventsProvider.MarkPassedEvents();
    StartTimers();
    _application.OnAppPause.Add(this, &EventMachineDefault::OnAppPause);
    return {_eventsProvider, EventMachineEventMechanicType::All};
}

void EventMachineDefault::OnAppPause(bool isPaused)
{
    if (!isPaused)
        StartTimers();
}

void EventMachineDefault::StartTimers()
{
    for (const EventRecord& event : _eventsProvider.GetActiveEvents())
        if (event->IsExpired())
            _eventTimers.AddPostEventTimer(*event);
        else if (event->EventState != EventMachineEventState::End)
            _eventTimers.AddMainEventTimer(*event);
}

EventMachineUpdatedContext EventMachineDefault::UpdateEvents(DateTime now, EventMachineEventMechanicType mechanicType)
{
    _eventProcessors.ProcessEvents(mechanicType, now);
    return {_eventsProvider, mechanicType};
}

bool EventMachineDefault::TryEndEvent(DateTime now, EventMechanicType type)
{
    const auto scope = _eventsProvider.TakeOutEvent(type);
    if (!scope.Event)
        return false;
    if (scope.Event->EventState != EventMachineEventState::End &&
        !_eventProcessors.CanStartAnyEvent(scope.Event->MechanicType, now))
    {
        scope.RollbackRemoving();
        return false;
    }
    scope.Event->SetState(EventMachineEventState::End);
    for (const EventMachineMechanicType machineType : EventMachineMapper::MapToEventMachineMechanicType(type))
    {
        _eventTimers.RemoveMainEventTimer(machineType);
        _eventTimers.RemovePostEventTimer(machineType);
    }
    return true;
}

bool EventMachineDefault::IsEventAvailable(DateTime now, EventMachineMechanicType type) const
{
    return _eventProcessors.IsEventAvailable(type, now);
}

void EventMachineDefault::Terminate(EventMachineMechanicType type)
{
    _eventTimers.SetMainEventTimerEnd(type, _time.Now());
}

void EventMachineDefault::EventTimersOnEventPostStarted(EventMachineMechanicType type)
{
    // A listener may have ended it already.
    if (const EventRecord event = OnEventChanged(type, EventMachineEventState::PostTime); event && event->IsExpired())
        _eventTimers.AddPostEventTimer(*event);
}

EventRecord EventMachineDefault::OnEventChanged(EventMachineMechanicType type, EventMachineEventState state)
{
    const EventRecord event = _eventsProvider.UpdateEventState(EventMachineMapper::MapToEventMechanicType(type), state);
    if (event)
        EventChanged(event);
    return event;
}
