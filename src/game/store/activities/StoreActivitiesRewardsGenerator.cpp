#include "game/store/activities/StoreActivitiesRewardsGenerator.h"

#include "base/log/Dbg.h"
#include "game/rewards/chests/RewardHelper.h"
#include "game/store/goods/StoreSpriteConfig.h"
#include "kit/application/Consts.h"

namespace
{
bool CanOffer(const ActivitiesBlockSlot& slot)
{
    const auto canGive = [](const auto& reward)
    { return !reward.second.empty() && !StoreSpriteConfig::OfGoods(reward.first, 1).empty(); };
    return !slot.Rewards.IsEmpty() && std::ranges::all_of(slot.Rewards, canGive) &&
           NamesOf(slot.OfferType.Type).Contains(int(slot.OfferType.Type));
}
}

ActivitiesSlotsData StoreActivitiesRewardsGenerator::GenerateSlotsData(const StoreActivitiesBlockConfig& config)
{
    ActivitiesSlotsData set;
    for (const auto& [id, slot] : config.Slots)
        if (auto data = GenerateSlotData(id, slot))
            set.BaseSlotsData.push_back(std::move(*data));
    for (const ExtraActivitiesBlockReward& extra : config.ExtraReward)
        if (auto data = GenerateSlotData(extra.ReplaceableSlot, extra.Slot))
            set.ExtraSlotsData.push_back(std::move(*data));
    return set;
}

std::optional<StoreActivitySlotData> StoreActivitiesRewardsGenerator::GenerateSlotData(
    const std::string& slotId, const ActivitiesBlockSlot& slot)
{
    if (!CanOffer(slot))
    {
        Dbg::LogWarning(Consts::IAPTag, "The activity slot", slotId, "is left out.");
        return {};
    }
    const auto drawn = RewardHelper::GenerateReward(_rewards.NextSeed(), slot.Rewards);
    const auto [kind, amount] = _rewards.Payable(drawn.first, drawn.second);
    return StoreActivitySlotData{
        .Id = slotId,
        .OfferType = slot.OfferType,
        .UseCount = slot.UseCount,
        .Discount = slot.Discount,
        .RewardItemType = kind,
        .RewardCount = amount,
        .View = slot.View,
        .IsEndless = slot.UseCount == 0};
}
