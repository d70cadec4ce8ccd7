#include "game/rewards/balance/RouletteValues.h"

#include "base/math/Arithmetic.h"
#include "game/rewards/roulette/RouletteController.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace
{
constexpr int CoefficientSearchIterations = 80;
constexpr int CoefficientBoundsSearchIterations = 32;
constexpr float ChanceWeightScale = 10000;
constexpr float ChanceSum = 100;
constexpr float ExpectedValueTolerance = 0.000001f;

using ValuedSlots = std::vector<RouletteSlotExpectedValueData>;
// In per cent, one for each slot.
using Chances = std::vector<float>;

// The weights of the slots that also have a reward. Negative weights count as 0.
std::vector<int64_t> WeightsOf(const RouletteConfig& wheel)
{
    std::vector<int64_t> weights;
    for (size_t i = 0; i < std::min(wheel.SlotReward.size(), wheel.SlotWeight.size()); ++i)
        weights.push_back(std::max(wheel.SlotWeight[i], 0));
    return weights;
}

Chances Normalized(Chances chances)
{
    const float sum = std::accumulate(chances.begin(), chances.end(), 0.f);
    for (float& chance : chances)
        chance = sum > 0 ? chance / sum * ChanceSum : 0;
    return chances;
}

// Only the slots of this worth can win.
Chances CreateBoundaryChances(const ValuedSlots& slots, float value)
{
    Chances chances;
    for (const auto& slot : slots)
        chances.push_back(std::abs(slot.RewardValuation - value) <= ExpectedValueTolerance ? slot.Chance : 0);
    return Normalized(chances);
}

Chances CalculateSlotChances(const ValuedSlots& slots, float coefficient)
{
    Chances logits;
    for (const auto& slot : slots)
        logits.push_back(slot.Chance > 0 ? std::log(slot.Chance) + slot.RewardValuation * coefficient : -INFINITY);
    // Subtracting the largest one keeps the exponential from overflowing.
    const float largest = std::max(std::ranges::max(logits), std::numeric_limits<float>::lowest());
    for (float& logit : logits)
        logit = std::exp(logit - largest);
    return Normalized(logits);
}

// The result grows with the coefficient, so the right coefficient can be found by bisection.
float CalculateExpectedValue(const ValuedSlots& slots, float coefficient)
{
    const Chances chances = CalculateSlotChances(slots, coefficient);
    float sum = 0;
    for (size_t i = 0; i < slots.size(); ++i)
        sum += chances[i] / ChanceSum * slots[i].RewardValuation;
    return sum;
}

float CalculateChanceCoefficient(const ValuedSlots& slots, float target)
{
    float low = -1;
    for (int i = 0; i < CoefficientBoundsSearchIterations && CalculateExpectedValue(slots, low) > target; ++i)
        low += low;
    float high = 1;
    for (int i = 0; i < CoefficientBoundsSearchIterations && CalculateExpectedValue(slots, high) < target; ++i)
        high += high;

    for (int i = 0; i < CoefficientSearchIterations; ++i)
    {
        const float middle = (high + low) * 0.5f;
        (CalculateExpectedValue(slots, middle) < target ? low : high) = middle;
    }
    return (high + low) * 0.5f;
}

// Empty if all slots that can win are worth the same.
std::optional<Chances> FindChances(const ValuedSlots& slots, float target)
{
    std::vector<float> values;
    for (const auto& slot : slots)
        if (slot.Chance > 0)
            values.push_back(slot.RewardValuation);
    const auto [least, most] = std::ranges::minmax(values);
    if (most - least <= ExpectedValueTolerance)
        return {};

    if (target - least <= ExpectedValueTolerance)
        return CreateBoundaryChances(slots, least);
    if (most - target <= ExpectedValueTolerance)
        return CreateBoundaryChances(slots, most);
    return CalculateSlotChances(slots, CalculateChanceCoefficient(slots, target));
}
}

std::optional<RouletteRewardExpectedValueData> ResourceBalanceRouletteCalculator::CalculateRewardData(
    const RouletteConfig& wheel, const Valuation& worth)
{
    const std::vector<int64_t> weights = WeightsOf(wheel);
    const int64_t total = std::reduce(weights.begin(), weights.end());
    if (total == 0)
        return {};

    RouletteRewardExpectedValueData data;
    for (size_t i = 0; i < weights.size(); ++i)
    {
        const RouletteRewardSlotConfig& slot = wheel.SlotReward[i];
        const float share = float(weights[i]) / float(total);
        const float value = worth(slot.ItemType) * float(slot.Count);
        data.SlotsExpectedValueData.push_back(
            {int(i), slot.ItemType, worth(slot.ItemType), slot.Count, value, share * ChanceSum, share * value});
        data.RouletteExpectedValue += share * value;
    }
    return data;
}

RouletteFinalRewardValuationData ResourceBalanceRouletteFinalCalculator::CalculateRewardData(
    const RouletteConfig& wheel, const Valuation& worth, Random& random)
{
    const auto index = size_t(PickRouletteSlot(wheel.SlotWeight, wheel.SlotReward.size(), random));
    const RouletteRewardSlotConfig& slot = wheel.SlotReward.at(index);
    return {int(index), slot.ItemType, worth(slot.ItemType), slot.Count, worth(slot.ItemType) * float(slot.Count)};
}

RouletteConfig ResourceBalanceRouletteRewardGenerator::GenerateReward(
    RouletteConfig wheel, float targetExpectedValue, const Valuation& worth)
{
    const auto values = ResourceBalanceRouletteCalculator::CalculateRewardData(wheel, worth);
    const auto chances = values ? FindChances(values->SlotsExpectedValueData, targetExpectedValue) : std::nullopt;
    if (!chances)
        return wheel;

    wheel.SlotWeight.clear();
    for (const float chance : *chances)
        wheel.SlotWeight.push_back(RoundToInt(chance * ChanceWeightScale / ChanceSum));
    return wheel;
}
