#pragma once

#include "game/store/buttons/PurchasingViewAnimatorInfo.h"

class CoinCountView;
class InventoryButtonView;

// Lets bought goods fly to a coin counter and a bag that are already visible. Either may be null.
class ShopPurchasingViewAnimator : public Component, public IPurchisingViewAnimator
{
public:
    ShopPurchasingViewAnimator(CoinCountView* coins, InventoryButtonView* bag);
    ~ShopPurchasingViewAnimator() override;

    void SetCoinCountView(CoinCountView& coins);

    Sequence Play(const IPurchisingViewAnimatorInfo& info, const GoodsMap& goods, Callback<> onComplete) override;
    // Animates only the number, without flying coins.
    Sequence PlayCoinsCounterAnimation(int delta);
    // Shows the balance without flying goods, for goods that arrived after the player had left.
    void ShowBalance();

private:
    Ref<CoinCountView> _coins;
    Ref<InventoryButtonView> _bag;
};
