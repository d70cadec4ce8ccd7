#pragma once

#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/teams/TeamsRemoteConfig.h"
#include "kit/player/coins/HideableCoinsCountView.h"

// Animates the reward for helping or collecting: a counter slides in, the goods fly to it, and it slides out.
class TeamsChatPageAnimator : public Component
{
public:
    TeamsChatPageAnimator(HideableCoinsCountView& coins, HideableInventoryButtonView& bag)
        : _coinsView(coins),
          _inventoryView(bag)
    {
    }

    Task<> AnimateHelp(TeamsConfig config, Vec2 start) { return AnimateCoins(config.HelpCoinsCount, start); }

    Task<> AnimateWithdraw(TeamsConfig config, Vec2 start)
    {
        if (config.HelpRequestItemType == ContainerItemType::Coins)
            co_return co_await AnimateCoins(config.HelpRequestItemCount, start);
        const GoodsMap goods{{config.HelpRequestItemType, config.HelpRequestItemCount}};
        const Sequence flight =
            FlyGoods(goods, start, nullptr, _inventoryView.Get(), {.ItemsSpread = {}, .HasFewItemIcons = true});
        co_await flight.Wait();
        _inventoryView->Hide(true);
    }

private:
    Task<> AnimateCoins(int count, Vec2 start)
    {
        co_await _coinsView->Show(3).Wait();
        co_await _coinsView->CollectCoins(start, {1, 1}, count, std::max(1, count / 2)).Wait();
        _coinsView->Hide(true);
    }

    Ref<HideableCoinsCountView> _coinsView;
    Ref<HideableInventoryButtonView> _inventoryView;
};
