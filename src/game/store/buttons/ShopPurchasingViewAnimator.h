#pragma once

#include "game/store/buttons/PurchasingViewAnimatorInfo.h"

class CoinCountView;
class InventoryButtonView;

// Lets bought goods fly to a coin counter and a bag that stand on the screen. Either may be null.
class ShopPurchasingViewAnimator : public Component, public IPurchisingViewAnimator
{
public:
    ShopPurchasingViewAnimator(CoinCountView* coins, InventoryButtonView* bag);
    ~ShopPurchasingViewAnimator() override;

    void SetCoinCountView(CoinCountView& coins);

    Sequence Play(const IPurchisingViewAnimatorInfo& info, const GoodsMap& goods, Callback<> onComplete) override;
    // The number runs without flying coins.
    Sequence PlayCoinsCounterAnimation(int delta);
    // For goods that came when the player had left: nothing flies.
    void ShowBalance();

private:
    Ref<CoinCountView> _coins;
    Ref<InventoryButtonView> _bag;
};
