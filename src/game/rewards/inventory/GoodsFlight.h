#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/goods/GoodsMap.h"

#include <optional>

class CoinCountView;
class InventoryButtonView;

// How many pictures fly for some goods, and how far they scatter, in world units. The defaults suit a small prize.
struct GoodsFlight
{
    Vec2 CoinsSpread{0.45f, 0.45f};
    // One picture flies for this many coins, but never fewer pictures than MinCoinIcons.
    int CoinsPerIcon = 1;
    int MinCoinIcons = 0;

    Vec2 ItemsSpread{0.2f, 0.2f};
    float ItemScale = 1.5f;
    // The distance between the starting points of two kinds; 0 lets all kinds start at the same point.
    float ItemSpacing = 0;
    // For each kind of item.
    int MaxItemIcons = 25;
    // Shows large amounts with few pictures: three for up to five items, four for more.
    bool HasFewItemIcons = false;
    // How many seconds items wait if coins fly as well.
    float ItemsDelay = 0;
    // Where items start, if not at the same point as the coins.
    std::optional<Vec2> ItemsFrom;

    // How many seconds after its last picture a counter or bag that has slid in disappears. If empty, its own timer
    // decides.
    std::optional<float> HideDelay;

    // Called for each picture that arrives.
    Callback<> OnHit;

    // For the large amounts that the shop sells.
    static GoodsFlight Purchase();
};

// Shows goods that are already credited: coins fly from a world position to their counter, helpers and spins to the
// bag. A hidden counter or bag slides in for them. If one of the two is null, its goods do not fly.
//
//     inventory.DeliverShopGoods(goods, source);
//     FlyGoods(goods, card.WorldCenter(), _coins.Get(), _bag.Get(), {.CoinsPerIcon = 5}).OnComplete(…);
Sequence FlyGoods(
    const GoodsMap& goods, Vec2 from, CoinCountView* coins, InventoryButtonView* bag, const GoodsFlight& flight = {});
