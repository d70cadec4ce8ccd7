#include "game/dive/DepthSecretsSavedRecords.h"

std::vector<DepthSecretsRewardType> DepthSecretsRewardModel::PositiveRewardTypes() const
{
    std::vector<DepthSecretsRewardType> types;
    for (const DepthSecretsRewardSlotModel& slot : RewardItems)
        if (slot.RewardType != DepthSecretsRewardType::Nothing)
            types.push_back(slot.RewardType);
    return types;
}

int DepthSecretsRewardModel::ChestsCount() const
{
    return int(
        std::ranges::count(RewardItems, DepthSecretsRewardType::Chest, &DepthSecretsRewardSlotModel::RewardType));
}

std::optional<int> DepthSecretsRewardModel::TryGetRewardWithType(DepthSecretsRewardType type) const
{
    int64_t count = 0;
    for (const DepthSecretsRewardSlotModel& slot : RewardItems)
        if (slot.RewardType == type)
            count += slot.RewardCount;
    return count > 0 ? std::optional(int(std::min<int64_t>(count, INT_MAX))) : std::nullopt;
}

std::vector<DepthSecretsRewardSlotModel> DepthSecretsRewardModel::GetHintRewards() const
{
    std::vector<DepthSecretsRewardSlotModel> hints;
    for (const DepthSecretsRewardSlotModel& slot : RewardItems)
        if (slot.RewardType >= DepthSecretsRewardType::Hint_1 && slot.RewardType <= DepthSecretsRewardType::Hint_4)
            hints.push_back(slot);
    return hints;
}
