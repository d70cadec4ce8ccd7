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
    // The parent must cover the screen.
    static EventMechanicTutorial& Build(Node& parent);

    // Queues the tutorial for the start of the level. It replaces one that was requested earlier.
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
    // The mechanic whose tutorial the player has yet to confirm.
    EventMechanicType _eventMechanicType = EventMechanicType::None;
};
