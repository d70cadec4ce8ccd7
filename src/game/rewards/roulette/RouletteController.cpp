#include "game/rewards/roulette/RouletteController.h"

#include "base/collections/Search.h"
#include "base/random/Random.h"
#include "game/progress/QuestsEvents.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/rewards/roulette/RoulettePlayerSettings.h"
#include "kit/time/timers/RealTimeTimerController.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace
{
int64_t SumOfWeights(const std::vector<int>& weights, size_t count)
{
    int64_t sum = 0;
    for (size_t i = 0; i < std::min(count, weights.size()); ++i)
        sum += weights[i];
    return sum;
}

bool IsSpinLeft(int balance)
{
    return balance > 0 || balance == RoulettePlayerSettings::Unlimited;
}

void UseSpinOf(Saved<int> balance)
{
    if (balance > 0)
        balance += -1;
}
}

int PickRouletteSlot(const std::vector<int>& weights, size_t slotCount, Random& random)
{
    const int64_t sum = SumOfWeights(weights, slotCount);
    if (sum == 0)
        return 0;
    // If the sum of the weights is too large for a single random number, positions are picked in larger steps.
    const int64_t step = sum / INT32_MAX + 1;
    int64_t position = random.Range(0, int32_t(sum / step)) * step;
    size_t slot = 0;
    while ((position -= weights[slot]) >= 0)
        ++slot;
    return int(slot);
}

RouletteController::RouletteController(
    RouletteRemoteConfig& config, RoulettePlayerSettings& settings, InventoryController& inventory,
    const RealTimeTimerFactory& timers, IRouletteRebalancer& rebalancer, QuestsEvents& quests, const MyDtTime& time,
    Random& random)
    : _settings(settings),
      _inventory(inventory),
      _rebalancer(rebalancer),
      _quests(quests),
      _time(time),
      _random(random),
      _timer(timers.NewTimer("roulette"))
{
    inventory.ItemEventSubscribe(this, &RouletteController::OnItemAmountChanged);
    config.SubscribeAndApply(this, &RouletteController::RecalculateRewardsModel);
    _timer->OnTimerEnd.Add(this, &RouletteController::OnTimerEnd);
    Tick();
    // If the timer was lost, the free spin would otherwise never come back.
    if (!HasBalanceSpin() && _config.FreeSpinAmount != 0)
        StartTimer();
}

RouletteController::~RouletteController() = default;

void RouletteController::Tick()
{
    _timer->UpdateTimer();
}

void RouletteController::RecalculateRewardsModel(const RouletteConfig& config)
{
    _config = config;
    OnFreeSpinsAmountChangedEvent();
}

std::vector<RouletteRewardInfo> RouletteController::RewardsModel() const
{
    const RouletteConfig wheel = _rebalancer.NextWheel(ResourceBalanceMechanicType::Roulette, _config);
    const int64_t sum = SumOfWeights(wheel.SlotWeight, wheel.SlotReward.size());
    std::vector<RouletteRewardInfo> rewards;
    for (const auto& [slot, weight] : TupleZip(wheel.SlotReward, wheel.SlotWeight))
    {
        const double percent = double(weight) / double(sum) * 100;
        rewards.push_back({slot.ItemType, slot.Count, std::nearbyint(percent * 10) / 10});
    }
    return rewards;
}

int RouletteController::FreeSpinsAmount() const
{
    return _inventory.GetItemAmount(ItemType::FreeSpin) + _inventory.GetItemAmount(ItemType::PurchaseSpin) +
           std::max(0, _settings.RouletteFreeSpinsBalance().Get());
}

bool RouletteController::HasBalanceSpin() const
{
    return IsSpinLeft(_settings.RouletteFreeSpinsBalance());
}

bool RouletteController::HasRewardedSpin() const
{
    return IsSpinLeft(_settings.RouletteRewardedSpinsBalance());
}

void RouletteController::UseBalanceSpin()
{
    UseSpinOf(_settings.RouletteFreeSpinsBalance());
    if (_settings.RouletteFreeSpinsBalance() < 1)
        StartTimer();
    OnFreeSpinsAmountChangedEvent();
}

void RouletteController::StartTimer()
{
    _timer->StartTimer(_time.UtcNow(), TimeSpan::FromHours(_config.UpdateTimerHours));
}

void RouletteController::UseRewardedSpin()
{
    UseSpinOf(_settings.RouletteRewardedSpinsBalance());
    OnFreeSpinsAmountChangedEvent();
}

int RouletteController::GetNextRewardSlot()
{
    if (const std::optional<int> slot = _rebalancer.RebalanceReward(ResourceBalanceMechanicType::Roulette, _config))
        return *slot;
    return PickRouletteSlot(_config.SlotWeight, _config.SlotReward.size(), _random);
}

void RouletteController::OnSpinUsed()
{
    _quests.OnDailyBonusUsed();
}

void RouletteController::OnItemAmountChanged(ItemType type)
{
    if (type == ItemType::FreeSpin || type == ItemType::PurchaseSpin)
        OnFreeSpinsAmountChangedEvent();
}

void RouletteController::OnTimerEnd()
{
    _settings.RouletteFreeSpinsBalance() = _config.FreeSpinAmount;
    _settings.RouletteRewardedSpinsBalance() = _config.RewardedSpinAmount;
    OnFreeSpinsAmountChangedEvent();
}
