#include "game/store/buttons/PromotionPurchisingViewAnimator.h"

#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/player/coins/HideableCoinsCountView.h"

namespace
{
constexpr float CelebrationSeconds = 3.75f;
}

PromotionPurchisingViewAnimator& AddPurchaseCelebration(Node& dialog, Node* headerRibbon)
{
    HideableCoinsCountView& coins = AddHideableCoinsCountView(dialog, 80);
    HideableInventoryButtonView& bag = AddHideableInventoryButton(dialog, 64);
    if (headerRibbon)
        return dialog.Add<BundleSalePromotionPurchisingViewAnimator>(coins, bag, *headerRibbon);
    return dialog.Add<PromotionPurchisingViewAnimator>(coins, bag);
}

Sequence PromotionPurchisingViewAnimator::Play(
    const IPurchisingViewAnimatorInfo& info, const GoodsMap& goods, Callback<> onComplete)
{
    const Node* coinsStart = AmountOf(goods, ContainerItemType::Coins) > 0 ? info.CoinsStartTransform() : nullptr;
    const Node* itemsStart = ItemCountsOf(goods) != ItemCounts{} ? info.HintItemsStartTransform() : nullptr;
    GoodsFlight flight = GoodsFlight::Purchase();
    flight.CoinsSpread = flight.ItemsSpread = {0.3f, 0.3f};
    flight.MinCoinIcons = 0;
    flight.HideDelay = 0.5f;
    if (itemsStart)
        flight.ItemsFrom = itemsStart->WorldCenter();
    const Vec2 from = coinsStart ? coinsStart->WorldCenter() : Vec2();

    Sequence sequence;
    sequence.AppendCallback(OnAnimationBeginCallback)
        .Insert(0, FlyGoods(goods, from, coinsStart ? &_coins : nullptr, itemsStart ? &_bag : nullptr, flight))
        .InsertCallback(coinsStart || itemsStart ? CelebrationSeconds : 0, OnAnimationEndCallback)
        .OnComplete(std::move(onComplete));
    return sequence;
}

void PromotionPurchisingViewAnimator::OnEnable()
{
    _coins.Hide(false);
    _bag.Hide(false);
}

Sequence BundleSalePromotionPurchisingViewAnimator::Play(
    const IPurchisingViewAnimatorInfo& info, const GoodsMap& goods, Callback<> onComplete)
{
    Sequence sequence;
    sequence.Append(Tween::Fade(_headerRibbon, 0, 0.3f))
        .Append(PromotionPurchisingViewAnimator::Play(info, goods, nullptr))
        .OnComplete(std::move(onComplete));
    return sequence;
}

void BundleSalePromotionPurchisingViewAnimator::OnEnable()
{
    PromotionPurchisingViewAnimator::OnEnable();
    _headerRibbon->SetOpacity(1);
}
