#pragma once

#include "game/events/machine/BaseScheduleEventController.h"
#include "game/store/promotions/EventMachinePromotionsProvider.h"
#include "kit/config/IRemoteConfigOnLoadedListener.h"

class EventControllersProcessor;
class EventMachineEventTypesProvider;
class EventMachineUpdatedContext;
class EventScheduleAvailableEventsProvider;
class IEventMachine;

// What the game asks about timed events. It tells each event's controller what happens to it.
class EventMachineController : public Object, public IPromotionEvents
{
public:
    EventMachineController(
        IEventMachine& machine, EventMachineEventTypesProvider& types, EventControllersProcessor& controllers,
        EventScheduleAvailableEventsProvider& available, const MyDtTime& time);

    Event<> Initialized;
    // After the event's controller has heard of it. Every update announces every running event again.
    Event<EventMachineEvent> EventChanged;

    // Takes up the saved events. Before that nothing runs and nothing starts.
    void InitializeEventMachine();
    bool IsInitialized() const { return _isInitialized; }

    // Begins and ends the events of that kind as their schedules say, and answers those that run.
    std::vector<EventMachineEvent> UpdateEvents(EventMachineEventMechanicType mechanicType);
    std::vector<EventMechanicType> UpdatePromotionEvents() override;
    // Its post time begins with the next frame.
    void TerminateEvent(EventMachineMechanicType machineMechanicType);
    // Takes it away without a word, if it is over or another one could start.
    bool TryEndEvent(EventMechanicType eventMechanicType);
    // Whether it could start now if the player had unlocked it.
    bool IsEventAvailable(EventMachineMechanicType machineMechanicType) const;

    // Null unless such an event runs.
    BaseScheduleEventController* Controller(EventMechanicType eventMechanicType) const;
    std::vector<BaseScheduleEventController*> GetAffectingLevelControllers() const;
    const std::vector<EventMechanicType>& EventMechanicTypes() const;
    // The last one announced, or null.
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

// Starts the machine when the menu has waited long enough for the newest documents. It also brings machine and
// controllers together, so that a controller may ask for the machine.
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
