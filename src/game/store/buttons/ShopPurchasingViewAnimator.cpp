#include "game/store/buttons/ShopPurchasingViewAnimator.h"

#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/player/coins/CoinCountView.h"

ShopPurchasingViewAnimator::ShopPurchasingViewAnimator(CoinCountView* coins, InventoryButtonView* bag)
    : _coins(coins),
      _bag(bag)
{
}

ShopPurchasingViewAnimator::~ShopPurchasingViewAnimator() = default;

void ShopPurchasingViewAnimator::SetCoinCountView(CoinCountView& coins)
{
    _coins = coins;
}

Sequence ShopPurchasingViewAnimator::Play(
    const IPurchisingViewAnimatorInfo& info, const GoodsMap& goods, Callback<> onComplete)
{
    const Node* coinsStart = info.CoinsStartTransform();
    const Node* itemsStart = info.HintItemsStartTransform();
    GoodsFlight flight = GoodsFlight::Purchase();
    if (itemsStart)
        flight.ItemsFrom = itemsStart->WorldCenter();
    return FlyGoods(
               goods, coinsStart ? coinsStart->WorldCenter() : Vec2(), coinsStart ? _coins.Get() : nullptr,
               itemsStart ? _bag.Get() : nullptr, flight)
        .OnComplete(std::move(onComplete));
}

Sequence ShopPurchasingViewAnimator::PlayCoinsCounterAnimation(int delta)
{
    return _coins ? _coins->PlayCounterAnimation(delta, 0.5f) : Sequence();
}

void ShopPurchasingViewAnimator::ShowBalance()
{
    if (_coins)
        _coins->Validate();
}
