#pragma once

#include "base/container/Container.h"
#include "game/rewards/levels/LevelCompletionRewardRemoteConfig.h"

class GameElementsUnlockRemoteConfig;
class GlobalEventManager;
class LocalizationUtils;
class PlayerSettings;
class RewardPlayerSettings;

// Decides when a chest for completed levels is due. Each language counts its own levels. An earned chest stays due
// until it is given or other progress is restored.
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
    // How many levels lead to the next chest, how many of them are done, and how many remain.
    int LevelPackAmount() const;
    int CurrentProgress() const;
    int RewardRemainLevels() const { return LevelPackAmount() - CurrentProgress(); }

    const RewardChestConfig& RewardConfig(GetBonusType type) const;

    // Call this after each completed level that counts towards the chest.
    void UpdateRewardComplete() { UpdateRewardState(); }
    // Starts counting towards the next chest.
    void OnChestDelivered();

private:
    void UpdateRemoteConfigs(
        const LevelCompletionRewardConfig& config, const std::optional<JsonConfigVersion>& version);
    void UpdateRewardState();
    int GetCompleteLevelId(int totalLevelId, int packSize) const;
    void UpdateRewardCompleteLevel(int totalLevelId);
    void ChooseNextTarget();
    void ChooseAllTargets();
    void OnLocaleChanged();

    LevelCompletionRewardRemoteConfig& _config;
    const GameElementsUnlockRemoteConfig& _unlocks;
    RewardPlayerSettings& _settings;
    PlayerSettings& _player;
    // Chests are earned after this level. Empty while the documents do not allow any.
    std::optional<int> _startLevelId;
};
