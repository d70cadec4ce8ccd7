#include "game/events/machine/running/EventControllersProcessor.h"

#include "base/log/Dbg.h"
#include "game/events/machine/schedule/EventMachineEventsSource.h"

void EventControllersProcessor::AddController(BaseScheduleEventController& controller)
{
    if (!_eventControllers.emplace(controller.Type(), &controller).second)
        Dbg::LogError(EventMachineTag, "Two controllers for " + EnumName(controller.Type()));
}

BaseScheduleEventController* EventControllersProcessor::ProcessEvent(const EventRecord& event)
{
    const auto found = _eventControllers.find(event->EventMechanicType);
    if (found == _eventControllers.end())
        return nullptr;
    BaseScheduleEventController& controller = *found->second;
    const EventMachineEventState state = event->EventState;

    if (state == EventMachineEventState::Started)
        Guarded(EventMachineTag, [&] { controller.OnStart(event); });
    else if (!Controller(event->EventMechanicType))
        Guarded(EventMachineTag, [&] { controller.OnRestore(event); });

    if (state == EventMachineEventState::PostTime)
        Guarded(EventMachineTag, [&] { controller.OnExpire(); });
    if (state == EventMachineEventState::End)
        Guarded(EventMachineTag, [&] { controller.OnFinish(); });

    Unregister(controller);
    if (state != EventMachineEventState::End)
        Register(controller, event);
    return &controller;
}

BaseScheduleEventController* EventControllersProcessor::Controller(EventMechanicType type) const
{
    for (const Registration& one : _registered)
        if (one.Controller->Type() == type)
            return one.Controller;
    return nullptr;
}

std::vector<EventControllersProcessor::Registration> EventControllersProcessor::GetExpiredControllers(
    EventMachineEventMechanicType mechanicType) const
{
    std::vector<Registration> expired;
    const auto addWhere = [&](const auto& matches)
    {
        for (const Registration& one : _registered)
            if (one.Controller->IsExpired() &&
                matches(*one.Event, one.Event->EventType == EventMachineEventType::Single))
                expired.push_back(one);
    };
    if (mechanicType == EventMachineEventMechanicType::Promotion)
        addWhere([&](const EventMachineEvent& event, bool isSingle)
                 { return isSingle && event.MechanicType == mechanicType; });
    if (mechanicType != EventMachineEventMechanicType::Event)
        return expired;

    addWhere([](const EventMachineEvent&, bool isSingle) { return !isSingle; });
    for (const EventMachineMechanicType type : _utilities.GetNoParallelTypes())
        addWhere([&](const EventMachineEvent& event, bool isSingle)
                 { return isSingle && event.EventMachineMechanicType == type; });
    return expired;
}

std::vector<BaseScheduleEventController*> EventControllersProcessor::GetAffectingLevelControllers() const
{
    std::vector<BaseScheduleEventController*> controllers;
    for (const Registration& one : _registered)
        if (one.Controller->AffectsLevels())
            controllers.push_back(one.Controller);
    return controllers;
}

void EventControllersProcessor::Register(BaseScheduleEventController& controller, const EventRecord& event)
{
    _registered.push_back({&controller, event});
    std::ranges::stable_sort(_registered, {}, [](const Registration& one) { return one.Event->EventType; });
}

void EventControllersProcessor::Unregister(const BaseScheduleEventController& controller)
{
    std::erase_if(_registered, [&](const Registration& one) { return one.Controller == &controller; });
}
