#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/ContainerItemType.h"
#include "kit/goods/StoreBundleConfig.h"

struct RouletteRewardSlotConfig
{
    ContainerItemType ItemType = ContainerItemType::Coins;
    int Count = 0;

    void Fields(Archive& a)
    {
        a("item", ItemType);
        a("count", Count);
    }
};

// What the wheel of fortune brings, and how often it can be turned.
struct RouletteConfig
{
    int UpdateTimerHours = 0;
    int FreeSpinAmount = 0;
    int RewardedSpinAmount = 0;
    std::vector<RouletteRewardSlotConfig> SlotReward;
    // How likely each slot is, compared with the others.
    std::vector<int> SlotWeight;
    // What the shop asks for more turns.
    StoreBundleConfig PaymentConfig;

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
