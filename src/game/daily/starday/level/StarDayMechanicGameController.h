#pragma once

#include "base/tasks/Task.h"
#include "engine/tweens/Sequence.h"
#include "game/daily/starday/DailyMechanicsGameManager.h"
#include "game/daily/starday/StarDayHintRemoteConfig.h"

class AnimationsManager;
class AppAnalytics;
class DailyMechanicPlayerSettings;
class DialogsManager;
class HintUsagesRemoteConfig;
class InputController;
class InventoryController;
class PlayerSettings;
class SoundManager;
class StarDayMechanicGameAnimator;
class StarWordEventMechanicController;
class TutorialsController;
class WordController;

// The festive sound of the Star Day. It is played on top of the music.
class StarDayMechanicMusic : public Component
{
public:
    void EnableMusic();
    void DisableMusic();

private:
    Service<SoundManager> _sounds;
};

// At the start of a new main level, opens the first letter of some words and puts coin stars on their other letters:
// for free on a Star Day, otherwise for one starfish per word.
class StarDayMechanicGameController : public BaseGameDailyMechanic
{
public:
    using Super = BaseGameDailyMechanic;

    StarDayMechanicGameController(StarDayMechanicGameAnimator& animator, StarDayMechanicMusic& music);
    void Construct();

    void SetupMechanic(LevelInfo& level) override;

private:
    void OnCharacterOpen(WordCharacterController* letter) override;
    void OnLevelStart() override;
    void OnLevelComplete() override;
    void OnLevelClear() override;
    void OnMechanicUpdated();

    bool IsMechanicUnlock() const;
    bool IsCurrentDailyMechanic() const;
    // Nothing when the documents do not tell how to place the stars.
    std::optional<StarDaySpawnConfig> FindSpawnConfig(HintPaymentType mechanicMode) const;
    SpawnMode ParseConfigFromHintUsage() const;

    void ActivateMechanic(HintPaymentType mechanicMode, const StarDaySpawnConfig& config);
    Sequence GetCounterAnimation(HintPaymentType mechanicMode);
    Sequence ActivateMechanicInWords(HintPaymentType mechanicMode, const StarDaySpawnConfig& config);
    Sequence UpdateCharacters(int starCoins, const WordController& word);
    Tween ApplyUsedHints(int usedAmount);
    void PlaySpawnMechanicSound();
    Task<> ShowTutorial();
    void CloseTutorial();

    Ref<StarDayMechanicGameAnimator> _animator;
    Ref<StarDayMechanicMusic> _music;
    Service<DailyMechanicPlayerSettings> _settings;
    Service<StarDayHintRemoteConfig> _config;
    Service<HintUsagesRemoteConfig> _usages;
    Service<StarWordEventMechanicController> _stars;
    Service<TutorialsController> _tutorials;
    Service<DialogsManager> _dialogs;
    Service<InventoryController> _inventory;
    Service<InputController> _input;
    Service<AnimationsManager> _animations;
    Service<SoundManager> _sounds;
    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;

    std::vector<const WordCharacterController*> _charactersWithStars;
    Tween _start;
    bool _hasNewStars = false;
    bool _isTutorialRunning = false;
    bool _isLevelComplete = false;
};
