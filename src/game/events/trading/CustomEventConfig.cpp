#include "game/events/trading/CustomEventConfig.h"

#include "base/text/Letters.h"

CustomEventTier CustomEventTierMapper::MapFromString(const std::string& key)
{
    const std::string lower = ToLower(key);
    for (const CustomEventTier tier : CustomEventTiers)
        if (MapFromTier(tier) == lower)
            return tier;
    throw ArgumentError("Can't find custom event tier: " + lower);
}

std::string CustomEventTierMapper::MapFromTier(CustomEventTier tier)
{
    return "tier_" + std::to_string(int(tier) + 1);
}

CustomEventChestType CustomEventChestTypeMapper::MapFromString(const std::string& key)
{
    using enum CustomEventChestType;
    return OrderedMap<std::string, CustomEventChestType>{
        {"wooden", Wooden}, {"silver", Silver}, {"golden", Golden}, {"ruby", Ruby}}
        .At(key);
}

OrderedMap<CustomEventChestType, RewardChestConfig> CustomEventTradeConfig::GetChestConfigs() const
{
    OrderedMap<CustomEventChestType, RewardChestConfig> chests;
    for (const auto& [key, chest] : ChestRewardsRaw)
        chests.Add(CustomEventChestTypeMapper::MapFromString(key), chest);
    return chests;
}

void CustomEventGameplayConfig::Check() const
{
    RefuseIf(
        EveryWord < 1 || ElementWordCount < 0,
        "\"event_every_word\" is below 1, or \"event_element_word_count\" below 0");
    float sum = 0;
    for (const CustomEventTier tier : CustomEventTiers)
        sum += GetSpawnProbabilities().At(tier);
    // The slack is for rounding.
    RefuseIf(std::abs(sum - 100) > 1, "the chances do not add up to 100");
}

void CustomEventTradeConfig::Check() const
{
    RefuseIf(MaxItemsInRecipeCount < 1, "recipes would be empty");
    for (const CustomEventTier tier : CustomEventTiers)
        RefuseIf(
            GetInitialTradeValues().At(tier) < 1 || GetTradeSteps().At(tier) < 0 ||
                GetSlotSpawnProbabilities().At(tier) < 0,
            "recipes would ask for nothing of " + EnumName(tier));
    RefuseIf(GetChestConfigs().Count() < 4, "one of the four chests is missing");
}
