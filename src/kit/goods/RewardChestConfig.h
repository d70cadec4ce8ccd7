#pragma once

#include "base/json/Archive.h"
#include "kit/goods/GoodsChecks.h"
#include "kit/goods/StoreBundleConfig.h"

// How the player gets the second half of a chest.
ENUM(GetBonusType, InApp = 0, RewardedVideo = 1)

ENUM(RewardSlotType, Main = 0, Bonus = 1)

// A slot of a chest. It gives one of these goods, in one of its amounts, both drawn at random.
struct RewardSlot
{
    RewardSlotType Type = RewardSlotType::Main;
    OrderedMap<ContainerItemType, std::vector<int>> SlotConfig;

    void Check() const
    {
        // The draw may also leave the slot empty.
        auto goods = SlotConfig;
        goods.Remove(ContainerItemType::Nothing);
        RefuseIf(!GivesSomething(goods), "the slot gives nothing");
    }

    void Fields(Archive& a)
    {
        a("reward_slot_type", Type);
        a("slot_config", SlotConfig);
    }
};

// A chest as documents describe it.
struct RewardChestConfig
{
    std::string ChestId;
    GetBonusType BonusType = GetBonusType::InApp;
    std::vector<RewardSlot> Reward;
    // The offers for the second half: the regular one and the discounted one.
    StoreBundleConfig PaymentConfig;
    StoreBundleConfig DiscountPaymentConfig;

    void Check() const { RefuseIf(Reward.empty(), "the chest is empty"); }

    void Fields(Archive& a)
    {
        a("chest_id", ChestId);
        a("get_bonus_type", BonusType);
        a("reward", Reward);
        a("payment_config", PaymentConfig);
        a("discount_payment_config", DiscountPaymentConfig);
    }
};
