#pragma once

#include "game/levels/EventMechanicType.h"
#include "game/play/board/CharacterTutorial.h"
#include "game/screens/router/RouterObjectsManager.h"

class EventMechanicsPlayerSettings;
class EventMechanicsConfigSet;
class LocalizationUtils;

// Points at the first item of a mechanic that the player meets, once in each language.
class EventMechanicTutorial : public Component, public IRouterResetListener
{
public:
    // The parent covers the screen.
    static EventMechanicTutorial& Build(Node& parent);

    // Queues it for the start of the level, in place of the one that was asked for before.
    void ShowTutorial(
        WordCharacterController& letter, EventMechanicType type, const std::string& tutorialWord,
        std::function<bool()> canShowTutorial);
    bool IsShown() const { return _characterTutorial->IsShown(); }
    void MarkToRebuild() { _characterTutorial->MarkToRebuild(); }
    void OnReset() override { _characterTutorial->OnReset(); }

private:
    void OnTutorialConfirmed();

    Service<EventMechanicsPlayerSettings> _settings;
    Service<const EventMechanicsConfigSet> _config;
    Service<const LocalizationUtils> _texts;
    Ref<CharacterTutorial> _characterTutorial;
    // Whose tutorial waits to be confirmed.
    EventMechanicType _eventMechanicType = EventMechanicType::None;
};
