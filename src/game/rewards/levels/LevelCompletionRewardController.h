#pragma once

#include "base/container/Container.h"
#include "game/rewards/levels/LevelCompletionRewardRemoteConfig.h"

class GameElementsUnlockRemoteConfig;
class GlobalEventManager;
class LocalizationUtils;
class PlayerSettings;
class RewardPlayerSettings;

// A chest for every few completed levels, counted in each language by itself. One that was earned stays due until it
// is given, whatever happens meanwhile.
class LevelCompletionRewardController : public Object, public IInitializable
{
public:
    LevelCompletionRewardController(
        LevelCompletionRewardRemoteConfig& config, const GameElementsUnlockRemoteConfig& unlocks,
        RewardPlayerSettings& settings, PlayerSettings& player, GlobalEventManager& events, LocalizationUtils& texts);

    void Initialize() override;

    bool IsUnlock() const;
    // A chest is due.
    bool IsComplete() const;
    // Levels on the way to it: all, those that are done, and the rest.
    int LevelPackAmount() const;
    int CurrentProgress() const;
    int RewardRemainLevels() const { return LevelPackAmount() - CurrentProgress(); }

    const RewardChestConfig& RewardConfig(GetBonusType type) const;

    // A level that counts was completed.
    void UpdateRewardComplete() { UpdateRewardState(); }
    // The way to the next chest begins.
    void OnChestDelivered() { ChooseNextTarget(); }

private:
    void UpdateRemoteConfigs(
        const LevelCompletionRewardConfig& config, const std::optional<JsonConfigVersion>& version);
    void UpdateRewardState();
    int GetCompleteLevelId(int totalLevelId, int packSize) const;
    void UpdateRewardCompleteLevel();
    void ChooseNextTarget();
    void ChooseAllTargets();
    void OnLocaleChanged();

    LevelCompletionRewardRemoteConfig& _config;
    const GameElementsUnlockRemoteConfig& _unlocks;
    RewardPlayerSettings& _settings;
    PlayerSettings& _player;
    // Nothing while the documents do not allow any chest.
    std::optional<int> _startLevelId;
};
