#include "game/rewards/inventory/GoodsFlight.h"

#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/player/coins/HideableCoinsCountView.h"

#include <algorithm>

namespace
{
int CalculateItemSpriteToAnimate(int amount, const GoodsFlight& flight)
{
    constexpr int few = 3;
    if (flight.HasFewItemIcons && amount > few)
        amount = std::min(few + 1, few + (amount - few) / few);
    return std::clamp(amount, 0, flight.MaxItemIcons);
}

template <class View>
Callback<> HideLater(View* view, const GoodsFlight& flight)
{
    if (!view || !flight.HideDelay)
        return {};
    return {
        view, [delay = *flight.HideDelay](View& self)
        { Sequence().AppendInterval(delay).AppendCallback(&self, [](View& same) { same.Hide(true); }); }};
}

Sequence FlyCoins(int amount, Vec2 from, CoinCountView& counter, const GoodsFlight& flight)
{
    auto* hideable = dynamic_cast<HideableCoinsCountView*>(&counter);
    if (hideable)
        hideable->Show();
    const int icons = std::max(amount / flight.CoinsPerIcon, flight.MinCoinIcons);
    return counter.CollectCoins(from, flight.CoinsSpread, amount, icons, HideLater(hideable, flight), flight.OnHit);
}

Sequence FlyItems(const ItemCounts& icons, Vec2 from, InventoryButtonView& bag, const GoodsFlight& flight)
{
    auto* hideable = dynamic_cast<HideableInventoryButtonView*>(&bag);
    if (hideable)
        hideable->Show();
    return bag.CollectItems(
        from, {flight.ItemsSpread, flight.ItemScale, flight.ItemSpacing}, icons, HideLater(hideable, flight),
        flight.OnHit);
}
}

GoodsFlight GoodsFlight::Purchase()
{
    return {
        .CoinsSpread = {0.7f, 0.3f},
        .CoinsPerIcon = 100,
        .MinCoinIcons = 5,
        .ItemsSpread = {0.5f, 0.4f},
        .ItemScale = 1,
        .HasFewItemIcons = true,
        .ItemsDelay = 0.5f};
}

Sequence FlyGoods(
    const GoodsMap& goods, Vec2 from, CoinCountView* coins, InventoryButtonView* bag, const GoodsFlight& flight)
{
    Sequence sequence;
    const int amount = AmountOf(goods, ContainerItemType::Coins);
    const bool hasCoins = coins && amount > 0;
    if (hasCoins)
        sequence.Insert(0, FlyCoins(amount, from, *coins, flight));

    ItemCounts icons = ItemCountsOf(goods);
    for (int& count : icons)
        count = CalculateItemSpriteToAnimate(count, flight);
    if (bag && icons != ItemCounts{})
        sequence.Insert(
            hasCoins ? flight.ItemsDelay : 0, FlyItems(icons, flight.ItemsFrom.value_or(from), *bag, flight));
    return sequence;
}
