#include "game/rewards/levels/LevelCompletionRewardController.h"

#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/rewards/chests/RewardPlayerSettings.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/languages/LocaleNames.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
constexpr int MaxLevelsToChest = LevelCompletionRewardConfig::MaxLevelsToChest;
}

LevelCompletionRewardController::LevelCompletionRewardController(
    LevelCompletionRewardRemoteConfig& config, const GameElementsUnlockRemoteConfig& unlocks,
    RewardPlayerSettings& settings, PlayerSettings& player, GlobalEventManager& events, LocalizationUtils& texts)
    : _config(config),
      _unlocks(unlocks),
      _settings(settings),
      _player(player)
{
    events.OnPlayerSettingsRestored.Add(this, &LevelCompletionRewardController::ChooseAllTargets);
    texts.OnLocaleChangedEvent.Add(this, &LevelCompletionRewardController::OnLocaleChanged);
}

void LevelCompletionRewardController::Initialize()
{
    _config.SubscribeAndApply(this, &LevelCompletionRewardController::UpdateRemoteConfigs);
    UpdateRewardState();
}

// The current target does not change.
void LevelCompletionRewardController::UpdateRemoteConfigs(
    const LevelCompletionRewardConfig&, const std::optional<JsonConfigVersion>& version)
{
    _startLevelId.reset();
    const UnLockerConfig* unlock = _unlocks.Find(UnLockElementType::CompletionReward);
    if (version && unlock && unlock->UnLockedShow >= 0)
        _startLevelId = unlock->UnLockedShow;
}

bool LevelCompletionRewardController::IsUnlock() const
{
    return _startLevelId && *_startLevelId < _player.TotalLevelId;
}

bool LevelCompletionRewardController::IsComplete() const
{
    return IsUnlock() && !_settings.IsNeedUpdateRewardLevel && _player.TotalLevelId >= _settings.RewardCompleteLevelId;
}

int LevelCompletionRewardController::LevelPackAmount() const
{
    return std::min(_settings.LevelPackAmount.Get(), MaxLevelsToChest);
}

int LevelCompletionRewardController::CurrentProgress() const
{
    return IsComplete() ? LevelPackAmount()
                        : _player.TotalLevelId + LevelPackAmount() - _settings.RewardCompleteLevelId;
}

const RewardChestConfig& LevelCompletionRewardController::RewardConfig(GetBonusType type) const
{
    return _config.GetConfigData().RewardConfig.At(type);
}

void LevelCompletionRewardController::UpdateRewardState()
{
    const bool isOutOfReach = _settings.RewardCompleteLevelId > _player.TotalLevelId + MaxLevelsToChest;
    if (IsUnlock() && (_settings.IsNeedUpdateRewardLevel || isOutOfReach))
        UpdateRewardCompleteLevel(_player.TotalLevelId);
}

// The next level after the given one at which a pack of levels ends.
int LevelCompletionRewardController::GetCompleteLevelId(int totalLevelId, int packSize) const
{
    return *_startLevelId + packSize * (1 + (totalLevelId - *_startLevelId) / packSize);
}

void LevelCompletionRewardController::UpdateRewardCompleteLevel(int totalLevelId)
{
    const int packSize = _config.GetConfigData().LevelPackAmount;
    _settings.RewardCompleteLevelId = GetCompleteLevelId(totalLevelId, packSize);
    _settings.LevelPackAmount = packSize;
    _settings.IsNeedUpdateRewardLevel = false;
}

// Counts on from this chest, not from the player's level. Somebody who always closes the game right after the last word
// may have earned several chests by now, and gets the others one by one on the next final screens. The limit keeps a
// damaged target from bringing a chest after each level for ever.
void LevelCompletionRewardController::OnChestDelivered()
{
    UpdateRewardCompleteLevel(std::max(_settings.RewardCompleteLevelId.Get(), _player.TotalLevelId - MaxLevelsToChest));
}

void LevelCompletionRewardController::ChooseNextTarget()
{
    _settings.IsNeedUpdateRewardLevel = true;
    UpdateRewardState();
}

// Chests of other languages may have been opened on another device as well.
void LevelCompletionRewardController::ChooseAllTargets()
{
    for (const std::string_view locale : LocaleNames)
        _settings.IsNeedUpdateRewardLevel.In(locale) = true;
    UpdateRewardState();
}

void LevelCompletionRewardController::OnLocaleChanged()
{
    if (!IsComplete())
        ChooseNextTarget();
}
