#pragma once

#include "game/events/trading/CustomEventTier.h"
#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"

ENUM(CustomEventChestType, Wooden = 0, Silver = 1, Golden = 2, Ruby = 3)

// The number of items of each tier.
using TierCounts = OrderedMap<CustomEventTier, int>;

constexpr std::array CustomEventTiers{
    CustomEventTier::Tier1, CustomEventTier::Tier2, CustomEventTier::Tier3, CustomEventTier::Tier4};

// The configuration calls the tiers "tier_1" to "tier_4", in upper or lower case. Any other key throws.
namespace CustomEventTierMapper
{
CustomEventTier MapFromString(const std::string& key);
std::string MapFromTier(CustomEventTier tier);

template <class T>
OrderedMap<CustomEventTier, T> MapRawDictionary(const OrderedMap<std::string, T>& raw)
{
    OrderedMap<CustomEventTier, T> mapped;
    for (const auto& [key, value] : raw)
        mapped.Add(MapFromString(key), value);
    return mapped;
}
}

namespace CustomEventChestTypeMapper
{
CustomEventChestType MapFromString(const std::string& key);
}

// The items on the letters.
struct CustomEventGameplayConfig
{
    // A level gets ElementWordCount items for every EveryWord words.
    int ElementWordCount = 0;
    int EveryWord = 0;
    bool IsHideRewardsOnBoard = false;
    OrderedMap<std::string, float> SpawnProbabilitiesRaw;
    int ForceSpawnTier4EveryXElements = 0;

    // In percent.
    auto GetSpawnProbabilities() const { return CustomEventTierMapper::MapRawDictionary(SpawnProbabilitiesRaw); }
    void Check() const;

    void Fields(Archive& a)
    {
        a("event_element_word_count", ElementWordCount);
        a("event_every_word", EveryWord);
        a("is_hide_rewards_on_board", IsHideRewardsOnBoard);
        a("spawn_probabilities", SpawnProbabilitiesRaw);
        a("force_spawn_tier_4_every_X_elements", ForceSpawnTier4EveryXElements);
    }
};

// What recipes ask for, and what they give.
struct CustomEventTradeConfig
{
    int MaxItemsInRecipeCount = 0;
    OrderedMap<std::string, int> InitialTradeValuesRaw;
    OrderedMap<std::string, int> TradeStepsRaw;
    OrderedMap<std::string, float> SlotSpawnProbabilitiesRaw;
    OrderedMap<std::string, RewardChestConfig> ChestRewardsRaw;

    TierCounts GetInitialTradeValues() const { return CustomEventTierMapper::MapRawDictionary(InitialTradeValuesRaw); }
    TierCounts GetTradeSteps() const { return CustomEventTierMapper::MapRawDictionary(TradeStepsRaw); }
    auto GetSlotSpawnProbabilities() const
    {
        return CustomEventTierMapper::MapRawDictionary(SlotSpawnProbabilitiesRaw);
    }
    OrderedMap<CustomEventChestType, RewardChestConfig> GetChestConfigs() const;
    void Check() const;

    void Fields(Archive& a)
    {
        a("max_items_in_recipe_count", MaxItemsInRecipeCount);
        a("initial_trade_values", InitialTradeValuesRaw);
        a("trade_steps", TradeStepsRaw);
        a("slot_spawn_probabilities", SlotSpawnProbabilitiesRaw);
        a("recipe_rewards", ChestRewardsRaw);
    }
};

struct CustomEventConfig
{
    bool HasSkipButton = false;
    CustomEventGameplayConfig GameplayConfig;
    CustomEventTradeConfig TradeConfig;

    void Check() const
    {
        RefuseIf(GameplayConfig.EveryWord < 1, "\"GameplayConfig\" is missing");
        RefuseIf(TradeConfig.MaxItemsInRecipeCount < 1, "\"TradeConfig\" is missing");
    }

    void Fields(Archive& a)
    {
        a("hasSkipButton", HasSkipButton);
        a("GameplayConfig", GameplayConfig);
        a("TradeConfig", TradeConfig);
    }
};

class CustomEventRemoteConfig : public JsonConfig<CustomEventConfig>
{
public:
    CustomEventRemoteConfig() : JsonConfig("custom_event_config") {}
};

// A season as a document describes it: its names, and the keys of its pictures.
struct CustomEventViewConfig
{
    std::string EventKey;
    OrderedMap<std::string, std::string> EventNames;
    std::string PreviewArtKey;
    std::string DialogArtKey;
    std::string IconKey;
    std::string ParticlesKey;
    std::string HideElementKey;
    OrderedMap<std::string, std::string> TierKeys;

    std::string GetTierSpriteName(CustomEventTier tier) const
    {
        return TierKeys.At(CustomEventTierMapper::MapFromTier(tier));
    }
    std::string GetEventName(const std::string& locale) const { return EventNames.At(locale); }

    void Fields(Archive& a)
    {
        a("event_key", EventKey);
        a("event_name", EventNames);
        a("event_preview_art", PreviewArtKey);
        a("event_dialog_art", DialogArtKey);
        a("event_icon", IconKey);
        a("event_element_open_particles", ParticlesKey);
        a("event_hide_element", HideElementKey);
        a("event_elements", TierKeys);
    }
};

class CustomEventViewRemoteConfig : public JsonConfig<CustomEventViewConfig>
{
public:
    CustomEventViewRemoteConfig() : JsonConfig("custom_event_view_config") {}
};
