#pragma once

#include "game/rewards/chests/IRewardProxy.h"

class IPurchasingInfoProxy;
class RewardHelper;

// A chest of a document with the content that was chosen for it. Each one is shown only once.
class RewardChestConfigProxy : public IRewardProxy
{
public:
    // Chooses the content at random.
    RewardChestConfigProxy(const RewardChestConfig& config, RewardHelper& helper);
    // For prizes whose goods are known.
    RewardChestConfigProxy(
        std::string chestId, ::GetBonusType bonusType, PaymentConfigs payment, PaymentConfigs discountPayment,
        RewardEntries reward);

    std::string ChestId() const override { return _chestId; }
    ::GetBonusType GetBonusType() const override { return _bonusType; }
    PaymentConfigs PaymentConfig() const override { return _payment; }
    PaymentConfigs DiscountPaymentConfig() const override { return _discountPayment; }
    GoodsMap GetShopGoods(RewardSlotType slotType) const override;
    RewardEntries GetReward() const override;
    void Filter(Predicate isShown) override { _filter = std::move(isShown); }

private:
    std::string _chestId;
    ::GetBonusType _bonusType;
    PaymentConfigs _payment;
    PaymentConfigs _discountPayment;
    RewardEntries _generatedReward;
    Predicate _filter;
};

// Shows the goods of an offer as a chest.
class PurchasingInfoToRewardChestAdapter : public IRewardProxy
{
public:
    explicit PurchasingInfoToRewardChestAdapter(const IPurchasingInfoProxy& offer);

    std::string ChestId() const override { return _offerId; }
    ::GetBonusType GetBonusType() const override { return ::GetBonusType::InApp; }
    PaymentConfigs PaymentConfig() const override { return {}; }
    PaymentConfigs DiscountPaymentConfig() const override { return {}; }
    GoodsMap GetShopGoods(RewardSlotType) const override { return _goods; }
    RewardEntries GetReward() const override;
    void Filter(Predicate) override {}

private:
    std::string _offerId;
    GoodsMap _goods;
};
