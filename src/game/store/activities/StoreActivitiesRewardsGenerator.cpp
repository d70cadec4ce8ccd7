#include "game/store/activities/StoreActivitiesRewardsGenerator.h"

#include "game/rewards/chests/RewardHelper.h"

ActivitiesSlotsData StoreActivitiesRewardsGenerator::GenerateSlotsData(const StoreActivitiesBlockConfig& config)
{
    ActivitiesSlotsData set;
    for (const auto& [id, slot] : config.Slots)
        set.BaseSlotsData.push_back(GenerateSlotData(id, slot));
    for (const ExtraActivitiesBlockReward& extra : config.ExtraReward)
        set.ExtraSlotsData.push_back(GenerateSlotData(extra.ReplaceableSlot, extra.Slot));
    return set;
}

StoreActivitySlotData StoreActivitiesRewardsGenerator::GenerateSlotData(
    const std::string& slotId, const ActivitiesBlockSlot& slot)
{
    const auto [kind, amount] = RewardHelper::GenerateReward(_rewards.NextSeed(), slot.Rewards);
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
