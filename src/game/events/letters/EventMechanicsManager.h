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

// Chooses at most one mechanic for a fresh main level, and restores the items of a saved board.
class EventMechanicsManager : public Component, public IRouterSetupListener, public IRouterResetListener
{
public:
    using Mechanics = std::map<EventMechanicType, Ref<BaseEventMechanicController>>;

    // Takes the mechanics that do not belong to a timed event.
    explicit EventMechanicsManager(Mechanics mechanics) : _fixedMechanics(std::move(mechanics)) {}
    void Construct(GlobalEventManager& globalEvents, LevelEvents& levelEvents);

    void OnSetup() override;
    void OnReset() override;

    // Call this when a main level with IsScoringLevel starts. If the level is fresh, it also starts and ends the timed
    // events that are due.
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
    // The fixed mechanics and those of the running events.
    Mechanics _eventMechanicControllersMap;
    // Keyed by priority; the lowest comes first.
    std::map<int, EventMechanicType> _eventMechanicsQueue;
    // Letters with items of timed events, kept until the event machine knows which events are running.
    std::vector<Ref<WordCharacterController>> _waitingLetters;
};
