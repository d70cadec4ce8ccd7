#include "game/events/trading/CustomEventTradesRepository.h"

#include <gtest/gtest.h>

namespace
{
CustomEventConfig ValidTradingConfig()
{
    CustomEventConfig config;
    config.GameplayConfig = {.ElementWordCount = 1, .EveryWord = 4};
    config.TradeConfig.MaxItemsInRecipeCount = 2;
    for (const char* tier : {"tier_1", "tier_2", "tier_3", "TIER_4"})
    {
        config.GameplayConfig.SpawnProbabilitiesRaw.Add(tier, 25);
        config.TradeConfig.InitialTradeValuesRaw.Add(tier, 3);
        config.TradeConfig.TradeStepsRaw.Add(tier, 1);
        config.TradeConfig.SlotSpawnProbabilitiesRaw.Add(tier, 1);
    }
    for (const char* chest : {"wooden", "silver", "golden", "ruby"})
        config.TradeConfig.ChestRewardsRaw[chest].Reward.emplace_back();
    return config;
}
}

TEST(TradingRules, ADocumentThatCannotBePlayedIsRefused)
{
    const auto check = [](const CustomEventConfig& config)
    {
        config.GameplayConfig.Check();
        config.TradeConfig.Check();
    };
    EXPECT_NO_THROW(check(ValidTradingConfig()));

    using Damage = void (*)(CustomEventConfig&);
    const Damage damages[]{
        [](CustomEventConfig& c) { c.GameplayConfig.EveryWord = 0; },
        [](CustomEventConfig& c) { c.GameplayConfig.SpawnProbabilitiesRaw["tier_1"] = 23.9f; },
        [](CustomEventConfig& c) { c.TradeConfig.TradeStepsRaw.Add("tier_5", 1); },
        [](CustomEventConfig& c) { c.TradeConfig.SlotSpawnProbabilitiesRaw.Remove("tier_2"); },
        [](CustomEventConfig& c) { c.TradeConfig.ChestRewardsRaw.Remove("ruby"); },
        [](CustomEventConfig& c) { c.TradeConfig.MaxItemsInRecipeCount = 0; },
        [](CustomEventConfig& c) { c.TradeConfig.InitialTradeValuesRaw["tier_1"] = 0; },
    };
    for (int number = 0; const Damage damage : damages)
    {
        CustomEventConfig config = ValidTradingConfig();
        damage(config);
        EXPECT_ANY_THROW(check(config)) << "case " << number++;
    }
}

TEST(TradingRules, HalfItemsAreRoundedToTheNearestEvenNumber)
{
    for (const auto& [words, items] : {std::pair{6, 2}, {10, 2}, {14, 4}, {1, 0}})
        EXPECT_EQ(CalculateItemsCount(ValidTradingConfig().GameplayConfig, words), items) << words;

    const CustomEventGameplayConfig greedy{.ElementWordCount = std::numeric_limits<int>::max(), .EveryWord = 1};
    EXPECT_GT(CalculateItemsCount(greedy, 6), 100);
}

TEST(TradingRules, ARequestWithNothingOfATierChangesNothing)
{
    using enum CustomEventTier;
    Preferences preferences;
    CustomEventPlayerSettings settings(preferences);
    CustomEventInventory inventory(settings);
    inventory.AddItems({{Tier1, 5}, {Tier3, 2}});
    inventory.SpendItems({{Tier1, 4}, {Tier2, 0}});
    inventory.SpendItem(Tier3, 1);

    EXPECT_EQ(preferences.GetString("_CustomEvent_Items"), R"({"Tier1":5,"Tier2":0,"Tier3":1,"Tier4":0})");
}
