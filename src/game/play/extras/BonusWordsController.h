#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "game/play/extras/BonusWordsConfig.h"
#include "game/play/judging/SelectWordResult.h"

class AppAnalytics;
class FoundWordsPlayerSettings;
class GameElementsUnlockRemoteConfig;
class GameLevelController;
class GameplayController;

// How many extra words fill the bottle after countOfWins prizes.
int GetBonusWordsGoal(const BonusWordsConfig& config, int countOfWins);

// Counts the extra words that fill a bottle, one bottle for each language. A full one brings a prize; later bottles
// take more words.
class BonusWordsController : public Object
{
public:
    BonusWordsController(
        GameplayController& gameplay, GameLevelController& levels, FoundWordsPlayerSettings& settings,
        const BonusWordsRemoteConfig& config, const GameElementsUnlockRemoteConfig& unlockConfig,
        AppAnalytics& analytics);

    // Raised when the player has received the prize.
    Event<> OnWinEvent;
    // Raised when an extra word of this level is found again.
    Event<std::string> OnRepeat;
    // The old progress minus the new one, the new progress, the goal, and how full the bottle is from 0 to 1.
    Event<int, int, int, float> OnProgressChangedEvent;

    int CurrentProgress() const;
    // Limits the value to the goal.
    void SetCurrentProgress(int value);
    int MaxProgress() const;
    // Does nothing: the goal is calculated whenever it is asked for, so it is never out of date.
    void Recalculate() {}
    float NormalizedProgress() const { return float(CurrentProgress()) / float(MaxProgress()); }
    bool IsProgressFull() const { return CurrentProgress() >= MaxProgress(); }

    const RewardChestConfig& RewardPrizeConfig() const { return Prize(GetBonusType::RewardedVideo); }
    const RewardChestConfig& InAppPrizeConfig() const { return Prize(GetBonusType::InApp); }
    int CoinsPrize() const { return _config.GetConfigData().CoinsPrize; }
    float CoinsPrizeExtraFactor() const { return _config.GetConfigData().CoinsPrizeExtraFactor; }
    // Call it when the prize has been credited: starts an empty bottle.
    void OnPrizeReceived();

private:
    void OnWordFound(SelectWordResult result, const std::string& word);
    // In main levels extra words count only once the bottle is unlocked.
    bool IsCollecting() const;
    const RewardChestConfig& Prize(GetBonusType type) const { return _config.GetConfigData().Rewards.At(type); }

    GameLevelController& _levels;
    FoundWordsPlayerSettings& _settings;
    const BonusWordsRemoteConfig& _config;
    const GameElementsUnlockRemoteConfig& _unlockConfig;
    AppAnalytics& _analytics;
};
