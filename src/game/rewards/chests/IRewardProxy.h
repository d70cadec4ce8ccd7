#pragma once

#include "game/rewards/chests/DrawnReward.h"
#include "kit/goods/GoodsMap.h"
#include "kit/goods/RewardChestConfig.h"

#include <functional>
#include <memory>

// A chest whose content is settled, as the reward screen sees it.
class IRewardProxy
{
public:
    using Predicate = std::function<bool(const RewardEntry&)>;

    virtual ~IRewardProxy() = default;

    virtual std::string ChestId() const = 0;
    virtual ::GetBonusType GetBonusType() const = 0;
    // What the bonus costs, and what it costs when it is offered again. Empty when it is not sold.
    virtual PaymentConfigs PaymentConfig() const = 0;
    virtual PaymentConfigs DiscountPaymentConfig() const = 0;
    // One half, ready for delivery, whatever the filter says.
    virtual GoodsMap GetShopGoods(RewardSlotType slotType) const = 0;
    // What is shown.
    virtual DrawnReward GetReward() const = 0;
    virtual void Filter(Predicate isShown) = 0;

    // Under this name its goods are reported.
    std::string Source() const { return "reward_chest_" + ChestId(); }
};
