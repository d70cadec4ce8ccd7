#pragma once

#include "game/store/buttons/PurchaseButtonView.h"

class Image;
class IRewardProxy;
class Label;
class PurchaseButtonController;

// The button that buys the bonus of a chest. When the bonus is offered a second time, a label shows what percentage of
// the full price it costs.
class RewardChestPurchaseButtonView : public Component, public IPurchaseButtonView
{
public:
    // The label may be null.
    explicit RewardChestPurchaseButtonView(Label* discountText) : _discountText(discountText) {}

    // In per cent, in steps of five.
    static int RoundDiscount(float discountValue);

    void SetPriceText(
        const std::string& currentPriceText, const std::string& oldPriceText, float discountValue) override;
    void SetRewardedProgress(int currentProgress, int maxProgress) override;

private:
    Ref<Label> _discountText;
};

// Offers the bonus of a chest, for a video or for money. It is hidden for a chest without one.
class BonusOfferCard : public Component
{
public:
    static BonusOfferCard& Build(Node& parent, const Place& place, bool showsDiscount = false);

    PurchaseButtonController& BuyButton() const { return *_buyButton; }

    void Setup(const IRewardProxy& chest);

private:
    Ref<Image> _icon;
    Ref<Label> _title;
    Ref<Label> _text;
    Ref<PurchaseButtonController> _buyButton;
};
