#pragma once

#include "base/container/Container.h"
#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "game/rewards/balance/IResourceBalanceRewardRebalancer.h"
#include "game/rewards/roulette/RouletteRemoteConfig.h"
#include "kit/goods/ContainerItemType.h"
#include "kit/goods/ItemType.h"

#include <memory>
#include <vector>

class InventoryController;
class MyDtTime;
class QuestsEvents;
class Random;
class RealTimeTimerController;
class RealTimeTimerFactory;
class RoulettePlayerSettings;

// A slot as the list of chances shows it.
struct RouletteRewardInfo
{
    ContainerItemType ItemType = ContainerItemType::Coins;
    int ItemCount = 0;
    // Per cent, with one decimal.
    double Chance = 0;
};

// The lucky helm: which spins the player has, and which slot wins. Free spins and spins for videos are renewed
// together, some hours after the last free one was used.
class RouletteController : public Object, public ITickable
{
public:
    RouletteController(
        RouletteRemoteConfig& config, RoulettePlayerSettings& settings, InventoryController& inventory,
        const RealTimeTimerFactory& timers, IRouletteRebalancer& rebalancer, QuestsEvents& quests, const MyDtTime& time,
        Random& random);
    ~RouletteController() override;

    // Raised when spins of any kind may have changed.
    Event<> OnFreeSpinsAmountChangedEvent;

    const RouletteConfig& Config() const { return _config; }
    // The chances of the next spin.
    std::vector<RouletteRewardInfo> RewardsModel() const;
    RealTimeTimerController& Timer() const { return *_timer; }

    // All spins that the player can use without paying, including those in the bag.
    int FreeSpinsAmount() const;
    bool HasBalanceSpin() const;
    bool HasRewardedSpin() const;
    // Using the last free spin starts the timer for the next ones.
    void UseBalanceSpin();
    void UseRewardedSpin();

    int GetNextRewardSlot();
    void OnSpinUsed();

    void Tick() override;

private:
    void RecalculateRewardsModel(const RouletteConfig& config);
    void OnItemAmountChanged(ItemType type);
    // Does nothing if the timer is already running.
    void StartTimer();
    void OnTimerEnd();

    RoulettePlayerSettings& _settings;
    InventoryController& _inventory;
    IRouletteRebalancer& _rebalancer;
    QuestsEvents& _quests;
    const MyDtTime& _time;
    Random& _random;
    RouletteConfig _config;
    std::unique_ptr<RealTimeTimerController> _timer;
};

// Picks one of the first slots at random, according to the weights; the very first one if all weights are 0.
int PickRouletteSlot(const std::vector<int>& weights, size_t slotCount, Random& random);
