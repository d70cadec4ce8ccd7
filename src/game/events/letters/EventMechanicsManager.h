#pragma once

#include "game/levels/EventMechanicType.h"
#include "game/screens/router/RouterObjectsManager.h"

#include <map>

class BaseEventMechanicController;
class EventMachineController;
class EventMechanicsConfigSet;
class EventMechanicsPlayerSettings;
class EventMechanicsScheduleController;
class EventMechanicTutorial;
class GlobalEventManager;
class LevelEventButtons;
class LevelEvents;
class LevelInfo;
class WordCharacterController;
class WordsListController;

// Decides which mechanic a fresh main level gets, at most one, and gives a saved board its items back.
class EventMechanicsManager : public Component, public IRouterSetupListener, public IRouterResetListener
{
public:
    using Mechanics = std::map<EventMechanicType, Ref<BaseEventMechanicController>>;

    // Those that need no timed event.
    explicit EventMechanicsManager(Mechanics mechanics) : _fixedMechanics(std::move(mechanics)) {}
    void Construct(GlobalEventManager& globalEvents, LevelEvents& levelEvents);

    void OnSetup() override;
    void OnReset() override;

    // A main level that counts is about to start. With a fresh one timed events may begin and end.
    void SetupWordsWithEventMechanics(LevelInfo& level);
    void SetScheduledEventButtonsVisible(bool isVisible);
    EventMechanicType GetCurrentActiveEvent() const;

private:
    void OnMachineInitialized();
    void SetupMechanics();
    void RebuildEventMechanicsQueue();
    void StartNextEventMechanicController(LevelInfo& level, bool ignorePreviousLevel);
    bool IsEventMechanicAvailable(EventMechanicType type, int fullLevelId, bool ignorePreviousLevel) const;
    void UpdateCharactersControllers();
    void RestoreMark(WordCharacterController& letter);
    BaseEventMechanicController* FindMechanic(EventMechanicType type) const;

    Service<WordsListController> _words;
    Service<EventMachineController> _machine;
    Service<EventMechanicsScheduleController> _scheduleController;
    Service<LevelEventButtons> _buttons;
    Service<EventMechanicTutorial> _tutorial;
    Service<const EventMechanicsConfigSet> _modelSet;
    Service<EventMechanicsPlayerSettings> _settings;

    Mechanics _fixedMechanics;
    // With those of the events that run.
    Mechanics _eventMechanicControllersMap;
    // By priority.
    std::map<int, EventMechanicType> _eventMechanicsQueue;
    // Letters with the marks of timed events, until the machine knows which of those run.
    std::vector<Ref<WordCharacterController>> _waitingLetters;
};
