#include "game/events/trading/CustomEventGenerators.h"

#include "base/math/Arithmetic.h"
#include "base/random/Picks.h"

#include <cmath>

std::vector<CustomEventTier> CustomEventBoardItemsGeneratorService::GenerateItems(int itemsCount)
{
    const CustomEventGameplayConfig& config = _config.GetConfigData().GameplayConfig;
    auto sums = config.GetSpawnProbabilities();
    float total = 0;
    for (auto& [tier, chance] : sums)
        chance = total += chance / 100;
    const auto pickTier = [&]
    {
        const float roll = _random.Range(0.f, 1.f);
        for (const auto& [tier, sum] : sums)
            if (sum >= roll)
                return tier;
        return sums.Keys().back();
    };
    std::vector<CustomEventTier> tiers;
    for (int i = 0; i < itemsCount; ++i)
    {
        const int counter = _settings.ElementSpawnCounter;
        tiers.push_back(counter < config.ForceSpawnTier4EveryXElements ? pickTier() : CustomEventTier::Tier4);
        _settings.ElementSpawnCounter = tiers.back() == CustomEventTier::Tier4 ? 0 : counter + 1;
    }
    return tiers;
}

SharedTradeOffer CustomEventTradeGenerationService::GenerateTradeOffer()
{
    const CustomEventTradeConfig& config = _config.GetConfigData().TradeConfig;
    const TierCounts initial = config.GetInitialTradeValues();
    const TierCounts steps = config.GetTradeSteps();
    const auto weights = config.GetSlotSpawnProbabilities();

    CustomEventRecipe recipe{.RecipeIndex = std::max(_settings.LastTradeIndex.Get(), 0)};
    std::vector<CustomEventTier> tiers(CustomEventTiers.begin(), CustomEventTiers.end());
    tiers.resize(std::min(steps.Count(), size_t(recipe.RecipeIndex) + 1));
    for (int part = 0; part < config.MaxItemsInRecipeCount && !tiers.empty(); ++part)
    {
        const CustomEventTier tier =
            GetRandomItemByProbability(tiers, [&](CustomEventTier one) { return weights.At(one); }, _random);
        const int earlier = std::max(_settings.LastTradeTierIndex(tier).Get(), 0);
        recipe.RecipeParts.Add(tier, initial.At(tier) + earlier * steps.At(tier));
        _settings.LastTradeTierIndex(tier) = earlier + 1;
        std::erase_if(tiers, [&](CustomEventTier one) { return one <= tier; });
    }
    _settings.LastTradeIndex = recipe.RecipeIndex + 1;
    return std::make_shared<CustomEventTradeOffer>(std::move(recipe));
}

int CalculateItemsCount(const CustomEventGameplayConfig& config, int wordsCount)
{
    // More than any board has letters.
    constexpr float most = 10'000;
    return RoundToInt(
        std::clamp(float(wordsCount) / float(config.EveryWord) * float(config.ElementWordCount), 0.f, most));
}
