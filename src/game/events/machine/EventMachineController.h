#pragma once

#include "game/events/machine/BaseScheduleEventController.h"
#include "game/store/promotions/EventMachinePromotionsProvider.h"
#include "kit/config/IRemoteConfigOnLoadedListener.h"

class EventControllersProcessor;
class EventMachineEventTypesProvider;
class EventMachineUpdatedContext;
class EventScheduleAvailableEventsProvider;
class IEventMachine;

// The game's access to the event machine. It tells the controller of each event what happens to that event.
class EventMachineController : public Object, public IPromotionEvents
{
public:
    EventMachineController(
        IEventMachine& machine, EventMachineEventTypesProvider& types, EventControllersProcessor& controllers,
        EventScheduleAvailableEventsProvider& available, const MyDtTime& time);

    Event<> Initialized;
    // Raised after the event's controller was notified. Every update raises it again for each running event.
    Event<EventMachineEvent> EventChanged;

    // Resumes the saved events. Before this call, no event runs or starts.
    void InitializeEventMachine();
    bool IsInitialized() const { return _isInitialized; }

    // Starts and ends events of this kind according to the schedule, and returns those that are running.
    std::vector<EventMachineEvent> UpdateEvents(EventMachineEventMechanicType mechanicType);
    std::vector<EventMechanicType> UpdatePromotionEvents() override;
    // Ends the main period of the event. Its post time begins in the next frame.
    void TerminateEvent(EventMachineMechanicType machineMechanicType);
    // Removes the event without raising EventChanged, if it is over or another one could start.
    bool TryEndEvent(EventMechanicType eventMechanicType);
    // Whether it could start now if the player had unlocked it.
    bool IsEventAvailable(EventMachineMechanicType machineMechanicType) const;

    // Null unless such an event runs.
    BaseScheduleEventController* Controller(EventMechanicType eventMechanicType) const;
    std::vector<BaseScheduleEventController*> GetAffectingLevelControllers() const;
    const std::vector<EventMechanicType>& EventMechanicTypes() const;
    // The event for which EventChanged was last raised, or null.
    const EventMachineEvent* CurrentActiveEvent() const { return _currentActiveEvent.get(); }

private:
    void OnGateClosed(EventMechanicType type);
    void EndEventsBeforeUpdating(EventMachineEventMechanicType mechanicType);
    void PublishEventChanges(const EventMachineUpdatedContext& context);
    void PublishEventChanged(EventRecord event);

    IEventMachine& _eventMachine;
    EventMachineEventTypesProvider& _eventTypesProvider;
    EventControllersProcessor& _controllersProcessor;
    const MyDtTime& _timeProvider;
    EventRecord _currentActiveEvent;
    bool _isInitialized = false;
};

// Starts the event machine once the menu has finished waiting for the newest configuration. It also registers the
// controllers; if the machine asked for them itself, a controller could not depend on the machine.
class EventMachineInitializer : public Object, public IRemoteConfigOnLoadedListener
{
public:
    EventMachineInitializer(
        EventMachineController& machine, EventControllersProcessor& processor,
        std::vector<BaseScheduleEventController*> controllers);

    void OnLoaded() override { _machine.InitializeEventMachine(); }

private:
    EventMachineController& _machine;
};
