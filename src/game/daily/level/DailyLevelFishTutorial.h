#pragma once

#include "engine/nodes/Component.h"
#include "game/play/board/CharacterTutorial.h"

class DailyLevelPlayerSettings;
class LocalizationUtils;
class WordCharacterController;

// Points at a fish of the first daily level and names its word.
class DailyLevelFishTutorial : public Component
{
public:
    static constexpr int TutorialPriority = -10;

    explicit DailyLevelFishTutorial(CharacterTutorial& tutorial) : _tutorial(tutorial) {}

    // The tip appears as soon as the condition is true.
    void ShowTutorial(
        WordCharacterController& letter, const std::string& tutorialWord, std::function<bool()> condition);
    void TryHide();

private:
    void OnTutorialConfirmed();

    Ref<CharacterTutorial> _tutorial;
    Service<DailyLevelPlayerSettings> _settings;
    Service<const LocalizationUtils> _texts;
};
