#pragma once

#include "game/store/buttons/PurchasingViewAnimatorInfo.h"

class HideableCoinsCountView;
class HideableInventoryButtonView;

// The celebration of a purchase in a dialog: coin counter and bag slide in, and the goods fly to them.
class PromotionPurchisingViewAnimator : public Component, public IPurchisingViewAnimator
{
public:
    PromotionPurchisingViewAnimator(HideableCoinsCountView& coins, HideableInventoryButtonView& bag)
        : _coins(coins),
          _bag(bag)
    {
    }

    Callback<> OnAnimationBeginCallback;
    Callback<> OnAnimationEndCallback;

    // When nothing flies it is over at once.
    Sequence Play(const IPurchisingViewAnimatorInfo& info, const GoodsMap& goods, Callback<> onComplete) override;

    void OnEnable() override;

private:
    // Plain references, because both belong to the same dialog.
    HideableCoinsCountView& _coins;
    HideableInventoryButtonView& _bag;
};

// Fades out the ribbon above the offer first.
class BundleSalePromotionPurchisingViewAnimator : public PromotionPurchisingViewAnimator
{
public:
    BundleSalePromotionPurchisingViewAnimator(
        HideableCoinsCountView& coins, HideableInventoryButtonView& bag, Node& headerRibbon)
        : PromotionPurchisingViewAnimator(coins, bag),
          _headerRibbon(headerRibbon)
    {
    }

    Sequence Play(const IPurchisingViewAnimatorInfo& info, const GoodsMap& goods, Callback<> onComplete) override;

    void OnEnable() override;

private:
    Ref<Node> _headerRibbon;
};

// Goods of a purchase that was delivered late are shown in the same way.
using PurchasingRestoreViewAnimator = PromotionPurchisingViewAnimator;

// Adds a hidden coin counter, a hidden bag and the animator to a dialog; with a ribbon, the animator for bundle sales.
PromotionPurchisingViewAnimator& AddPurchaseCelebration(Node& dialog, Node* headerRibbon = nullptr);
