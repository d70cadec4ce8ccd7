#include "game/rewards/chests/RewardChestConfigProxy.h"

#include "game/rewards/chests/RewardHelper.h"
#include "game/store/offers/IPurchasingInfoProxy.h"

RewardChestConfigProxy::RewardChestConfigProxy(const RewardChestConfig& config, RewardHelper& helper)
    : RewardChestConfigProxy(
          config.ChestId, config.BonusType, config.PaymentConfig.PaymentConfig,
          config.DiscountPaymentConfig.PaymentConfig, helper.GenerateReward(helper.NextSeed(), config.Reward))
{
}

RewardChestConfigProxy::RewardChestConfigProxy(
    std::string chestId, ::GetBonusType bonusType, PaymentConfigs payment, PaymentConfigs discountPayment,
    RewardEntries reward)
    : _chestId(std::move(chestId)),
      _bonusType(bonusType),
      _payment(std::move(payment)),
      _discountPayment(std::move(discountPayment)),
      _generatedReward(std::move(reward))
{
}

GoodsMap RewardChestConfigProxy::GetShopGoods(RewardSlotType slotType) const
{
    GoodsMap goods;
    for (const RewardEntry& entry : _generatedReward)
        if (entry.IsBonus == (slotType != RewardSlotType::Main))
            goods[entry.Kind] += entry.Amount;
    return goods;
}

RewardEntries RewardChestConfigProxy::GetReward() const
{
    RewardEntries shown = _generatedReward;
    if (_filter)
        std::erase_if(shown, std::not_fn(_filter));
    return shown;
}

PurchasingInfoToRewardChestAdapter::PurchasingInfoToRewardChestAdapter(const IPurchasingInfoProxy& offer)
    : _offerId(offer.OfferId()),
      _goods(offer.Goods())
{
}

RewardEntries PurchasingInfoToRewardChestAdapter::GetReward() const
{
    RewardEntries reward;
    for (const auto& [kind, amount] : _goods)
        reward.push_back({kind, amount, false});
    return reward;
}
