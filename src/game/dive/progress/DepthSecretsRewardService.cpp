#include "game/dive/progress/DepthSecretsRewardService.h"

#include "base/random/Picks.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/player/PlayerSettings.h"

ItemType DepthSecretsRewardToItemTypeMapper::Map(DepthSecretsRewardType type)
{
    using enum DepthSecretsRewardType;
    static const OrderedMap<DepthSecretsRewardType, ItemType> items{
        {Hint_1, ItemType::Hint1}, {Hint_2, ItemType::Hint2}, {Hint_3, ItemType::Hint3}, {Hint_4, ItemType::Hint4}};
    return items.At(type);
}

DepthSecretsRewardModel DepthSecretsRewardGenerator::GenerateNewReward()
{
    DepthSecretsRewardModel reward;
    for (const DepthSecretsRewardSlot& slot : _config.GetConfigData().RewardConfig.RewardSlots)
    {
        const DepthSecretsRewardType type = GetRandomItem(slot.Rewards.Keys(), _random);
        const std::vector<int>* counts = slot.Rewards.Find(type);
        const int count = type == DepthSecretsRewardType::Chest ? 1 : counts ? GetRandomItem(*counts, _random) : 0;
        reward.RewardItems.push_back({type, count});
    }
    return reward;
}

void DepthSecretsRewardCommitService::CommitReward(const DepthSecretsRewardModel& reward, const std::string& source)
{
    const Json income =
        BiAnalyticsHelper::BuildIncomeParameters(source, CurrencySourceType::Meta, CurrencyMonetizationType::Free);
    if (const auto coins = reward.TryGetCoinsReward())
        _player.TryChangeCoinsCount(*coins, income);
    if (const auto energy = reward.TryGetEnergyReward())
        _energy.ChangeEnergy(*energy);

    const auto hints = reward.GetHintRewards();
    for (const DepthSecretsRewardSlotModel& slot : hints)
        if (slot.RewardCount > 0)
            _inventory.AddItem(DepthSecretsRewardToItemTypeMapper::Map(slot.RewardType), slot.RewardCount, income);
    if (!hints.empty())
        _analytics.TrackHintAccumulation(source);
}

DepthSecretsDepthPointModel DepthSecretsRewardService::GetCurrentDepthPoint() const
{
    const DepthSecretsDepthPointModel* point = _progress.TryGetAsDepthPoint();
    return point ? *point : _depthPoints.CurrentDepthPoint();
}

// At the end of the dive no new reward is chosen. If none is saved there, the last one has been collected.
void DepthSecretsRewardService::InitializeReward(const DepthSecretsDepthPointModel& point)
{
    _currentDepthPoint = point;
    _reward = _settings.CurrentReward.Get();
    if (_reward->Any())
        return;
    if (_progress.IsGameModeCompleted())
        _reward.reset();
    else
        GenerateNewRewardPrivate();
}

void DepthSecretsRewardService::GenerateNewReward()
{
    const auto next = _depthPoints.TryGetNextDepthPoint(_currentDepthPoint);
    if (!next)
        return ClearReward();
    _currentDepthPoint = *next;
    GenerateNewRewardPrivate();
}

void DepthSecretsRewardService::GenerateNewRewardPrivate()
{
    _reward = _generator.GenerateNewReward();
    _settings.CurrentReward = *_reward;
}

void DepthSecretsRewardService::ClearReward()
{
    _settings.CurrentReward.Delete();
    _reward.reset();
}

bool DepthSecretsRewardService::CanBeAccepted() const
{
    const DepthSecretsDepthPointModel* point = _progress.TryGetAsDepthPoint();
    return point && _reward && (_depthPoints.IsDepthPointLast(*point) || *point != _depthPoints.CurrentDepthPoint());
}

DepthSecretsRewardModel DepthSecretsRewardService::CommitCurrentReward(const std::string& source)
{
    const DepthSecretsRewardModel collected = _reward.value();
    _commit.CommitReward(collected, source);
    _settings.UncollectedChests = std::max<int>(_settings.UncollectedChests, 0) + collected.ChestsCount();

    GenerateNewReward();
    if (_reward)
        _progress.ProgressToNextElement();
    else
        _settings.IsFinalDialogDue = true;
    return collected;
}
