#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/goods/GoodsMap.h"

#include <optional>

class CoinCountView;
class InventoryButtonView;

// How many pictures fly for some goods, and how far they scatter, in world units. As it stands it suits a small prize.
struct GoodsFlight
{
    Vec2 CoinsSpread{0.45f, 0.45f};
    // One coin flies for so many, but at least that number of them.
    int CoinsPerIcon = 1;
    int MinCoinIcons = 0;

    Vec2 ItemsSpread{0.2f, 0.2f};
    float ItemScale = 1.5f;
    // Each kind starts at a place of its own, that far from the next.
    float ItemSpacing = 0;
    // Of each kind.
    int MaxItemIcons = 25;
    // Large amounts are only hinted at: three pictures up to five items, four from six on.
    bool HasFewItemIcons = false;
    // Items wait that many seconds when coins fly too.
    float ItemsDelay = 0;
    // Where they start, if not with the coins.
    std::optional<Vec2> ItemsFrom;

    // A counter or bag that has slid in goes that many seconds after its last picture, if not by its own timer.
    std::optional<float> HideDelay;

    // For each picture that arrives.
    Callback<> OnHit;

    // The large amounts of the shop.
    static GoodsFlight Purchase();
};

// Shows goods that were credited before: coins fly from a world position to their counter, helpers and spins to the
// bag. A hidden counter or bag slides in for them; without one they do not fly.
//
//     inventory.DeliverShopGoods(goods, source);
//     FlyGoods(goods, card.WorldCenter(), _coins.Get(), _bag.Get(), {.CoinsPerIcon = 5}).OnComplete(…);
Sequence FlyGoods(
    const GoodsMap& goods, Vec2 from, CoinCountView* coins, InventoryButtonView* bag, const GoodsFlight& flight = {});
