#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/GoodsChecks.h"
#include "kit/goods/StoreBundleConfig.h"
#include "kit/time/timers/TimerLimits.h"

#include <algorithm>

struct RouletteRewardSlotConfig
{
    ContainerItemType ItemType = ContainerItemType::Coins;
    int Count = 0;

    void Check() const { RefuseIf(!GivesSomething({{ItemType, Count}}), "the slot gives nothing"); }

    void Fields(Archive& a)
    {
        a("item", ItemType);
        a("count", Count);
    }
};

// What the lucky helm brings, and how often it can be turned.
struct RouletteConfig
{
    static constexpr size_t MaxSlots = 8;

    int UpdateTimerHours = 0;
    int FreeSpinAmount = 0;
    int RewardedSpinAmount = 0;
    std::vector<RouletteRewardSlotConfig> SlotReward;
    // How likely each slot is, compared with the others.
    std::vector<int> SlotWeight;
    // The offer that sells more spins.
    StoreBundleConfig PaymentConfig;

    void Check() const
    {
        RefuseIf(!IsValidTimerLength(UpdateTimerHours), "\"update_timer_hours\" is not from 1 to 87600");
        RefuseIf(SlotReward.empty() || SlotReward.size() > MaxSlots, "the wheel has 1 to 8 slots");
        RefuseIf(SlotWeight.size() > SlotReward.size(), "there are more weights than slots");
        RefuseIf(
            SlotWeight.empty() || std::ranges::min(SlotWeight) < 0 || std::ranges::max(SlotWeight) == 0,
            "no slot can win, or a weight is below 0");
    }

    void Fields(Archive& a)
    {
        a("update_timer_hours", UpdateTimerHours);
        a("free_spin_amount", FreeSpinAmount);
        a("rewarded_spin_amount", RewardedSpinAmount);
        a("slot_reward", SlotReward);
        a("slot_weight", SlotWeight);
        a("payment_config", PaymentConfig);
    }
};

class RouletteRemoteConfig : public JsonConfig<RouletteConfig>
{
public:
    RouletteRemoteConfig() : JsonConfig("roulette_config") {}
};
