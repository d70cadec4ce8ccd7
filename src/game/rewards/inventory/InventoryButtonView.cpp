#include "game/rewards/inventory/InventoryButtonView.h"

#include "engine/nodes/Scene.h"
#include "engine/tweens/Tweens.h"
#include "game/analytics/AppAnalytics.h"
#include "game/rewards/inventory/InventoryDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/swarms/CollectItemsEffect.h"
#include "kit/effects/swarms/Scatter.h"
#include "kit/widgets/controls/Buttons.h"

#include <algorithm>
#include <numeric>

namespace
{
// The names for reports, in the order of ButtonPlace. A bag that only slides in for a moment has none.
constexpr std::array BagPlaceNames{"main_menu_screen", "store_screen",     "daily_bonus", "",
                                   "depth_secrets",    "collection_screen"};

// From the left edge of the parent.
constexpr float BagVisibleX = 40;
constexpr float BagHiddenX = -160;
constexpr float BagSlideSeconds = 0.3f;
constexpr float BagStaySeconds = 3;

template <class T>
T& AddBag(Node& parent, const Place& place, ButtonPlace screen)
{
    Node& node = AddIconButton(parent, place, "glyphs/bag", Colors::InkSoft, 68).GetNode();
    node.SetName("InventoryButton");
    return node.Add<T>(node.Children().back()->FindInSubtree<Image>()->GetNode(), screen);
}
}

ItemCounts ItemCountsOf(const GoodsMap& goods)
{
    using enum ContainerItemType;
    return {
        AmountOf(goods, Hint_1), AmountOf(goods, Hint_2), AmountOf(goods, Hint_3), AmountOf(goods, Hint_4),
        AmountOf(goods, Spins)};
}

void InventoryButtonView::OnCreate()
{
    Find<Button>()->OnClick.Add(this, &InventoryButtonView::OnClick);
}

void InventoryButtonView::OnClick()
{
    _analytics->TrackClickHintStorage(BagPlaceNames.at(size_t(_place)));
    _dialogs->ShowDialogWithStayBanner<InventoryDialogController>();
}

Sequence InventoryButtonView::CollectItems(
    Vec2 spawnPosition, const ItemsSpawn& spawn, const ItemCounts& counts, const Callback<>& onComplete,
    const Callback<>& onHit)
{
    const std::vector<Vec2> positions =
        spawn.Spacing > 0 ? GenerateSpawnPositionsInLine(spawnPosition, spawn.RandomOffset, spawn.Spacing, counts)
                          : GenerateSpawnPositions(
                                spawnPosition, spawn.RandomOffset, std::accumulate(counts.begin(), counts.end(), 0));
    return PlayCollectItemsAnimation(
        positions, counts, spawn.ItemScale, spawn.Parent ? *spawn.Parent : GetNode(), onHit, onComplete);
}

Sequence InventoryButtonView::PlayCollectItemsAnimation(
    const std::vector<Vec2>& spawnPositions, const ItemCounts& counts, float itemScale, Node& parent,
    const Callback<>& onHit, const Callback<>& onComplete)
{
    constexpr float jumpPower = 1;
    const auto hit = [onHit](InventoryButtonView& self)
    {
        self.PlayPulseIconAnimation();
        onHit();
    };
    std::vector<int> shown;
    for (const int count : counts)
        shown.push_back(std::min(count, MaxItemsCountInEffect));

    auto& effect = _pool->GetFromPool<CollectItemsEffect>(parent);
    effect.SetupItemScale(itemScale);
    return effect
        .PlayItemCollectAnimation(
            spawnPositions, shown, EndTransform(), jumpPower, CollectItemsEffect::HitCallback(this, hit), onComplete)
        .OnKill(_pool->MakeReturnCallback(effect));
}

void InventoryButtonView::PlayPulseIconAnimation()
{
    constexpr float scale = 1.5f;
    constexpr float stepSeconds = 0.3f;
    Tweens::Kill(*_icon);
    Sequence pulse;
    pulse.Append(Tween::Scale(_icon, scale, stepSeconds)).Append(Tween::Scale(_icon, 1, stepSeconds)).SetTag(*_icon);
}

std::vector<Vec2> InventoryButtonView::GenerateSpawnPositions(Vec2 spawnPosition, Vec2 offset, int count) const
{
    return Scatter(spawnPosition, offset, std::min(count, MaxItemsCountInEffect), _pool->RandomSource);
}

std::vector<Vec2> InventoryButtonView::GenerateSpawnPositionsInLine(
    Vec2 spawnPosition, Vec2 offset, float spacing, const ItemCounts& counts) const
{
    const auto kinds = std::ranges::count_if(counts, [](int count) { return count > 0; });
    const Vec2 step{spacing * WorldUnit, 0};
    Vec2 middle = spawnPosition - step * (float(kinds - 1) / 2);

    std::vector<Vec2> positions;
    for (const int count : counts)
    {
        if (count <= 0)
            continue;
        const std::vector<Vec2> group = GenerateSpawnPositions(middle, count == 1 ? Vec2() : offset, count);
        positions.insert(positions.end(), group.begin(), group.end());
        middle += step;
    }
    return positions;
}

void HideableInventoryButtonView::Show()
{
    _autoHideTimer = BagStaySeconds;
    if (std::exchange(_isVisible, true))
        return;
    _sliding.Kill();
    SetX(BagHiddenX);
    GetNode().SetActive(true);
    _sliding = Tween::MoveX(this, BagVisibleX, BagSlideSeconds);
}

void HideableInventoryButtonView::Hide(bool isAnimated)
{
    _isVisible = false;
    _sliding.Kill();
    SetX(BagVisibleX);
    _sliding = Tween::MoveX(this, BagHiddenX, isAnimated ? BagSlideSeconds : 0)
                   .OnComplete(&GetNode(), [](Node& node) { node.SetActive(false); });
}

Sequence HideableInventoryButtonView::PlayCollectItemsAnimation(
    const std::vector<Vec2>& spawnPositions, const ItemCounts& counts, float itemScale, Node& parent,
    const Callback<>& onHit, const Callback<>& onComplete)
{
    // The items fly to where the bag will be when it has slid in.
    const float x = GetNode().Position().X;
    SetX(BagVisibleX);
    const Sequence flight =
        InventoryButtonView::PlayCollectItemsAnimation(spawnPositions, counts, itemScale, parent, onHit, onComplete);
    SetX(x);
    return flight;
}

void HideableInventoryButtonView::PlayPulseIconAnimation()
{
    if (_isVisible)
        _autoHideTimer = BagStaySeconds;
    InventoryButtonView::PlayPulseIconAnimation();
}

void HideableInventoryButtonView::OnUpdate(float seconds)
{
    if (!_isVisible || _autoHideTimer < 0)
        return;
    _autoHideTimer -= seconds;
    if (_autoHideTimer < 0)
        Hide(true);
}

InventoryButtonView& AddInventoryButton(Node& parent, const Place& place, ButtonPlace screen)
{
    return AddBag<InventoryButtonView>(parent, place, screen);
}

HideableInventoryButtonView& AddHideableInventoryButton(Node& parent, float top, ButtonPlace screen)
{
    auto& bag = AddBag<HideableInventoryButtonView>(parent, Place::TopLeft({112, 112}, BagHiddenX, top), screen);
    bag.GetNode().SetName("HideableInventoryButton");
    bag.GetNode().SetActive(false);
    return bag;
}
