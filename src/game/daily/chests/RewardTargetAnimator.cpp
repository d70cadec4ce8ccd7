#include "game/daily/chests/RewardTargetAnimator.h"

#include "game/daily/chests/RewardTargetView.h"
#include "game/daily/collections/CollectionButtonView.h"
#include "game/daily/DailyLevelAnimationConfigs.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/sound/SoundManager.h"

namespace
{
constexpr RewardTargetConfig ChestMotion;
}

Task<> RewardTargetAnimator::PlayUnlockAnimation(GoodsMap rewards, std::string itemId)
{
    RewardTargetView& view = *Find<RewardTargetView>();
    view.Lock();
    view._itemPanel->SetScale(0);
    view._complete->SetScale(0);
    co_await Tween::Scale(view._chest, 0, ChestMotion.ChestHideDuration).SetEase(ChestMotion.ChestHideEase).Wait();

    view.SetOpen(true);
    _sounds->PlaySound(AudioName::MarathonEventFinishedDialogOpen);
    co_await Tween::Scale(view._itemPanel, 1, ChestMotion.ItemShowDuration).SetEase(ChestMotion.ItemShowEase).Wait();

    _sounds->PlaySound(AudioName::MarathonRewardNotification);
    co_await Tween::Scale(view._complete, 1, ChestMotion.CompleteShowDuration)
        .SetEase(ChestMotion.CompleteShowEase)
        .Wait();
    co_await PlayRewardAnimation(rewards, itemId).Wait();
}

Sequence RewardTargetAnimator::PlayRewardAnimation(const GoodsMap& rewards, const std::string& itemId)
{
    const Vec2 from = Find<RewardTargetView>()->ChestPosition();
    Sequence sequence;
    if (!itemId.empty())
        sequence.Append(_targets.Collection->CollectItems(itemId, from, ChestMotion.CollectionItemOffset, 1));
    const GoodsFlight flight{
        .CoinsSpread = ChestMotion.CoinsOffset,
        .CoinsPerIcon = 5,
        .MinCoinIcons = 1,
        .ItemsSpread = ChestMotion.ItemsOffset,
        .ItemScale = ChestMotion.ItemsScale};
    int index = 0;
    for (const auto& [kind, amount] : rewards)
        sequence.Insert(
            float(index++) * ChestMotion.RewardDelay,
            FlyGoods({{kind, amount}}, from, _targets.Coins.Get(), _targets.Bag.Get(), flight));
    return sequence;
}
