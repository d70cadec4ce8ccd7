#pragma once

#include "game/rewards/chests/RewardEntries.h"
#include "kit/goods/GoodsMap.h"
#include "kit/goods/RewardChestConfig.h"

#include <functional>
#include <memory>

// A chest whose content is already decided, as the reward screen sees it.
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
    // The main goods or the bonus, ready for delivery. The filter has no effect here.
    virtual GoodsMap GetShopGoods(RewardSlotType slotType) const = 0;
    // The goods to show: those that pass the filter.
    virtual RewardEntries GetReward() const = 0;
    virtual void Filter(Predicate isShown) = 0;

    // The source under which its goods are reported.
    std::string Source() const { return "reward_chest_" + ChestId(); }
};
