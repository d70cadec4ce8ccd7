#include "game/events/machine/EventMachineController.h"

#include "base/log/Dbg.h"
#include "game/events/machine/EventMechanicResolvers.h"
#include "game/events/machine/running/EventControllersProcessor.h"
#include "game/events/machine/running/EventMachineDefault.h"
#include "game/events/machine/schedule/EventMachineEventsSource.h"
#include "kit/time/MyDtTime.h"

EventMachineController::EventMachineController(
    IEventMachine& machine, EventMachineEventTypesProvider& types, EventControllersProcessor& controllers,
    EventScheduleAvailableEventsProvider& available, const MyDtTime& time)
    : _eventMachine(machine),
      _eventTypesProvider(types),
      _controllersProcessor(controllers),
      _timeProvider(time)
{
    machine.EventChanged.Add(this, &EventMachineController::PublishEventChanged);
    available.OnEventRemoved.Add(this, &EventMachineController::OnGateClosed);
}

void EventMachineController::InitializeEventMachine()
{
    if (_isInitialized)
        return;
    _eventTypesProvider.Initialize();
    PublishEventChanges(_eventMachine.Initialize());
    _isInitialized = true;
    Initialized();
}

std::vector<EventMachineEvent> EventMachineController::UpdateEvents(EventMachineEventMechanicType mechanicType)
{
    if (!_isInitialized)
        return {};
    EndEventsBeforeUpdating(mechanicType);
    const EventMachineUpdatedContext context = _eventMachine.UpdateEvents(_timeProvider.Now(), mechanicType);
    PublishEventChanges(context);

    std::vector<EventMachineEvent> running;
    for (const EventRecord& event : context.Events())
        running.push_back(*event);
    return running;
}

std::vector<EventMechanicType> EventMachineController::UpdatePromotionEvents()
{
    std::vector<EventMechanicType> types;
    for (const EventMachineEvent& event : UpdateEvents(EventMachineEventMechanicType::Promotion))
        types.push_back(event.EventMechanicType);
    return types;
}

void EventMachineController::TerminateEvent(EventMachineMechanicType machineMechanicType)
{
    _eventMachine.Terminate(machineMechanicType);
}

bool EventMachineController::TryEndEvent(EventMechanicType eventMechanicType)
{
    return _eventMachine.TryEndEvent(_timeProvider.Now(), eventMechanicType);
}

bool EventMachineController::IsEventAvailable(EventMachineMechanicType machineMechanicType) const
{
    return _eventMachine.IsEventAvailable(_timeProvider.Now(), machineMechanicType);
}

BaseScheduleEventController* EventMachineController::Controller(EventMechanicType eventMechanicType) const
{
    return _controllersProcessor.Controller(eventMechanicType);
}

std::vector<BaseScheduleEventController*> EventMachineController::GetAffectingLevelControllers() const
{
    if (!_isInitialized)
        return {};
    return _controllersProcessor.GetAffectingLevelControllers();
}

const std::vector<EventMechanicType>& EventMachineController::EventMechanicTypes() const
{
    return _eventTypesProvider.EventMechanicTypes();
}

void EventMachineController::OnGateClosed(EventMechanicType type)
{
    if (Controller(type))
        TryEndEvent(type);
}

// An event makes room for the next one once the player has seen its result, or if they did not take part.
void EventMachineController::EndEventsBeforeUpdating(EventMachineEventMechanicType mechanicType)
{
    for (const auto& [controller, event] : _controllersProcessor.GetExpiredControllers(mechanicType))
        Guarded(
            EventMachineTag,
            [this, controller = controller, event = event]
            {
                if ((controller->IsMissed() || controller->CanBeEnded()) && TryEndEvent(event->EventMechanicType))
                    PublishEventChanged(event);
            });
}

void EventMachineController::PublishEventChanges(const EventMachineUpdatedContext& context)
{
    for (const EventRecord& event : context.Events())
        PublishEventChanged(event);
    context.OnEventsPublished();
}

void EventMachineController::PublishEventChanged(EventRecord event)
{
    Dbg::Log(
        EventMachineTag,
        Format("Event: {0} - {1}", EnumName(event->EventMachineMechanicType), EnumName(event->EventState)));
    _controllersProcessor.ProcessEvent(event);
    // Needed even for an event without a controller, which would otherwise block the weekly events forever.
    if (event->EventState == EventMachineEventState::End)
        TryEndEvent(event->EventMechanicType);
    _currentActiveEvent = event;
    EventChanged(*event);
}

EventMachineInitializer::EventMachineInitializer(
    EventMachineController& machine, EventControllersProcessor& processor,
    std::vector<BaseScheduleEventController*> controllers)
    : _machine(machine)
{
    for (BaseScheduleEventController* controller : controllers)
        processor.AddController(*controller);
}
