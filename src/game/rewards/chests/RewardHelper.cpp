#include "game/rewards/chests/RewardHelper.h"

#include "base/random/Picks.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/rewards/chests/RewardChestMechanicRemoteConfig.h"
#include "kit/goods/GoodsMap.h"
#include "kit/player/PlayerSettings.h"

namespace
{
using PossibleGoods = OrderedMap<ContainerItemType, std::vector<int>>;

// A table without entries brings nothing.
PossibleGoods::Entry PickEntry(const PossibleGoods& goods, Random& random)
{
    if (goods.IsEmpty())
        return {ContainerItemType::Nothing, {}};
    return *(goods.begin() + random.Range(0, int32_t(goods.Count())));
}
}

int RewardHelper::NextSeed()
{
    return _random.Range(0, std::numeric_limits<int32_t>::max());
}

RewardEntries RewardHelper::GenerateReward(int randomSeed, const std::vector<RewardSlot>& slots) const
{
    Random random{uint32_t(randomSeed)};
    GoodsMap main;
    GoodsMap bonus;
    for (const RewardSlot& slot : slots)
    {
        const auto [kind, amounts] = PickEntry(slot.SlotConfig, random);
        if (kind == ContainerItemType::Nothing)
            continue;
        GoodsMap& part = slot.Type == RewardSlotType::Bonus ? bonus : main;
        const int amount = GetRandomItem(amounts, random);
        if (IsRewardItemAvailable(kind))
            part[kind] += amount;
        else
            part[AlternativeItemType] += amount * AlternativeItemAmount;
    }

    RewardEntries reward;
    for (const auto& [kind, amount] : main)
        reward.push_back({kind, amount, false});
    for (const auto& [kind, amount] : bonus)
        reward.push_back({kind, amount, true});
    return reward;
}

std::pair<ContainerItemType, int> RewardHelper::GenerateReward(int randomSeed, const PossibleGoods& rewards)
{
    Random random{uint32_t(randomSeed)};
    const auto [kind, amounts] = PickEntry(rewards, random);
    return {kind, GetRandomItem(amounts, random)};
}

bool RewardHelper::IsRewardItemAvailable(ContainerItemType kind) const
{
    switch (kind)
    {
    case ContainerItemType::Hint_1:
        return _elements.IsOpen(UnLockElementType::SeaHorse);
    case ContainerItemType::Hint_2:
        return _elements.IsOpen(UnLockElementType::Crab);
    case ContainerItemType::Hint_3:
        return _elements.IsOpen(UnLockElementType::Jellyfish);
    case ContainerItemType::Hint_4:
        return _player.TotalLevelId > _config.GetConfigData().SeaStarHintOpenLevel;
    case ContainerItemType::Spins:
        return _elements.IsOpen(UnLockElementType::DailyBonus) || _elements.IsOpen(UnLockElementType::Roulette);
    default:
        return true;
    }
}
