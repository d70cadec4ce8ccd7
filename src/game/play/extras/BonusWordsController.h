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

// How many extra words fill the bottle after so many prizes.
int GetBonusWordsGoal(const BonusWordsConfig& config, int countOfWins);

// Extra words fill a bottle, one for each language. A full bottle brings a prize, and the next one is larger.
class BonusWordsController : public Object
{
public:
    BonusWordsController(
        GameplayController& gameplay, GameLevelController& levels, FoundWordsPlayerSettings& settings,
        const BonusWordsRemoteConfig& config, const GameElementsUnlockRemoteConfig& unlockConfig,
        AppAnalytics& analytics);

    // The prize was taken.
    Event<> OnWinEvent;
    // An extra word of this level was found once more.
    Event<std::string> OnRepeat;
    // The old progress less the new one, the new one, the goal, and how full the bottle is.
    Event<int, int, int, float> OnProgressChangedEvent;

    int CurrentProgress() const;
    // At most the goal.
    void SetCurrentProgress(int value);
    int MaxProgress() const;
    // The goal is worked out at every question, so it is never out of date.
    void Recalculate() {}
    float NormalizedProgress() const { return float(CurrentProgress()) / float(MaxProgress()); }
    bool IsProgressFull() const { return CurrentProgress() >= MaxProgress(); }

    const RewardChestConfig& RewardPrizeConfig() const { return Prize(GetBonusType::RewardedVideo); }
    const RewardChestConfig& InAppPrizeConfig() const { return Prize(GetBonusType::InApp); }
    int CoinsPrize() const { return _config.GetConfigData().CoinsPrize; }
    float CoinsPrizeExtraFactor() const { return _config.GetConfigData().CoinsPrizeExtraFactor; }
    // The prize is in the player's hands: the next bottle is empty.
    void OnPrizeReceived();

private:
    void OnWordFound(SelectWordResult result, const std::string& word);
    // On main levels the bottle has to be there.
    bool IsCollecting() const;
    const RewardChestConfig& Prize(GetBonusType type) const { return _config.GetConfigData().Rewards.At(type); }

    GameLevelController& _levels;
    FoundWordsPlayerSettings& _settings;
    const BonusWordsRemoteConfig& _config;
    const GameElementsUnlockRemoteConfig& _unlockConfig;
    AppAnalytics& _analytics;
};
