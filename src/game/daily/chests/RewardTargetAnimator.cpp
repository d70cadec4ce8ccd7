#include "game/daily/chests/RewardTargetAnimator.h"

#include "base/tasks/Task.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tween.h"
#include "game/daily/chests/RewardTargetView.h"
#include "game/daily/collections/CollectionButtonView.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/GoodsMap.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/sound/AudioName.h"
#include "kit/sound/SoundManager.h"

namespace
{
constexpr float ChestHideSeconds = 0.2f;
constexpr float FindShowSeconds = 0.3f;
constexpr float TickShowSeconds = 0.2f;
// From one kind of goods to the next.
constexpr float GoodsDelay = 0.3f;
}

void RewardTargetAnimator::Construct(SoundManager& sounds)
{
    _sounds = &sounds;
}

Task<> RewardTargetAnimator::PlayUnlockAnimation(GoodsMap rewards, std::string itemId)
{
    RewardTargetView& view = *Find<RewardTargetView>();
    view.Lock();
    view._itemPanel->SetScale(0);
    view._complete->SetScale(0);
    co_await Tween::Scale(view._chest, 0, ChestHideSeconds).SetEase(Ease::InBack).Wait();

    view.SetOpen(true);
    _sounds->PlaySound(AudioName::MarathonEventFinishedDialogOpen);
    co_await Tween::Scale(view._itemPanel, 1, FindShowSeconds).SetEase(Ease::OutBack).Wait();

    _sounds->PlaySound(AudioName::MarathonRewardNotification);
    co_await Tween::Scale(view._complete, 1, TickShowSeconds).SetEase(Ease::OutBack).Wait();
    co_await PlayRewardAnimation(rewards, itemId).Wait();
}

Sequence RewardTargetAnimator::PlayRewardAnimation(const GoodsMap& rewards, const std::string& itemId)
{
    const Vec2 from = Find<RewardTargetView>()->ChestPosition();
    Sequence sequence;
    if (!itemId.empty())
        sequence.Append(_targets.Collection->CollectItems(itemId, from, {}, 1));
    const GoodsFlight flight{.CoinsSpread = {0.35f, 0.3f}, .CoinsPerIcon = 5, .MinCoinIcons = 1, .ItemScale = 1};
    int index = 0;
    for (const auto& [kind, amount] : rewards)
        sequence.Insert(
            float(index++) * GoodsDelay,
            FlyGoods({{kind, amount}}, from, _targets.Coins.Get(), _targets.Bag.Get(), flight));
    return sequence;
}
