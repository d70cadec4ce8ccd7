#include "game/events/trading/CustomEventConfig.h"

#include "base/log/Dbg.h"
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

std::string CustomEventConfig::FindFault() const
try
{
    if (GameplayConfig.EveryWord < 1)
        return "\"event_every_word\" is below 1";
    if (TradeConfig.MaxItemsInRecipeCount < 1)
        return "recipes would be empty";

    float sum = 0;
    for (const CustomEventTier tier : CustomEventTiers)
    {
        sum += GameplayConfig.GetSpawnProbabilities().At(tier);
        if (TradeConfig.GetInitialTradeValues().At(tier) < 1 || TradeConfig.GetTradeSteps().At(tier) < 0 ||
            TradeConfig.GetSlotSpawnProbabilities().At(tier) < 0)
            return "recipes would ask for nothing of " + EnumName(tier);
    }
    if (std::abs(sum - 100) > 1)
        return "the chances do not add up to 100";

    const auto chests = TradeConfig.GetChestConfigs();
    const auto isFilled = [](const auto& chest) { return !chest.second.Reward.empty(); };
    return std::ranges::count_if(chests, isFilled) == 4 ? "" : "a chest is missing";
}
catch (const std::exception& error)
{
    return error.what();
}

CustomEventConfig CustomEventRemoteConfig::GetConfigObject(const Json& document) const
{
    auto config = ReadRecord<CustomEventConfig>(document);
    if (const std::string fault = config.FindFault(); !fault.empty())
        Dbg::LogWarning("[CustomEvent] The document cannot be used: " + fault);
    return config;
}
