#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/goods/GoodsMap.h"

#include <array>

class AppAnalytics;
class DialogsManager;
class UIElementsPool;

// The screen that a bag belongs to.
ENUM(
    ButtonPlace, MainMenu = 0, StoreDialog = 1, DailyBonus = 2, OpenByNotificationDialog = 3, DepthSecrets = 4,
    Collection = 5)

// The numbers of sea horses, crabs, jellyfish, starfish and spins, in this order.
using ItemCounts = std::array<int, 5>;
ItemCounts ItemCountsOf(const GoodsMap& goods);

// How items appear before they fly to the bag. Distances in world units.
struct ItemsSpawn
{
    // Each item is shifted at random by at most this much.
    Vec2 RandomOffset;
    float ItemScale = 1;
    // Above 0, the kinds of items appear in a row, at this distance from each other.
    float Spacing = 0;
    // The items are added below this node, or below the bag if it is null.
    Node* Parent = nullptr;
};

// The bag: a tap shows what is in it, and helpers and spins fly into it. FlyGoods does that for most features.
class InventoryButtonView : public Component
{
public:
    static constexpr int MaxItemsCountInEffect = 25;

    InventoryButtonView(Node& icon, ButtonPlace place) : _icon(icon), _place(place) {}

    void OnCreate() override;
    void OnClick();

    // Where items land: on the bag's icon, unless another node was set.
    Node& EndTransform() const { return _end ? *_end : *_icon; }
    void SetEndTransform(Node& end) { _end = end; }

    // Items that are already credited fly in from a world position. Both callbacks may be empty.
    Sequence CollectItems(
        Vec2 spawnPosition, const ItemsSpawn& spawn, const ItemCounts& counts, const Callback<>& onComplete = nullptr,
        const Callback<>& onHit = nullptr);
    virtual Sequence PlayCollectItemsAnimation(
        const std::vector<Vec2>& spawnPositions, const ItemCounts& counts, float itemScale, Node& parent,
        const Callback<>& onHit, const Callback<>& onComplete);
    virtual void PlayPulseIconAnimation();

    std::vector<Vec2> GenerateSpawnPositions(Vec2 spawnPosition, Vec2 offset, int count) const;
    std::vector<Vec2> GenerateSpawnPositionsInLine(
        Vec2 spawnPosition, Vec2 offset, float spacing, const ItemCounts& counts) const;

private:
    Ref<Node> _icon;
    Ref<Node> _end;
    const ButtonPlace _place;
    Service<DialogsManager> _dialogs;
    Service<UIElementsPool> _pool;
    Service<AppAnalytics> _analytics;
};

// A bag that slides in from the left edge when items come, and out again when none have come for a while.
class HideableInventoryButtonView : public InventoryButtonView
{
public:
    using InventoryButtonView::InventoryButtonView;

    void Show();
    void Hide(bool isAnimated);

    Sequence PlayCollectItemsAnimation(
        const std::vector<Vec2>& spawnPositions, const ItemCounts& counts, float itemScale, Node& parent,
        const Callback<>& onHit, const Callback<>& onComplete) override;
    void PlayPulseIconAnimation() override;
    void OnUpdate(float seconds) override;

private:
    void SetX(float x) { GetNode().SetPosition({x, GetNode().Position().Y}); }

    Tween _sliding;
    float _autoHideTimer = -1;
    bool _isVisible = false;
};

InventoryButtonView& AddInventoryButton(Node& parent, const Place& place, ButtonPlace screen);
// The bag waits hidden beyond the left edge, this far below the top. The main scene has one above its dialogs, which is
// available as a service.
HideableInventoryButtonView& AddHideableInventoryButton(
    Node& parent, float top, ButtonPlace screen = ButtonPlace::OpenByNotificationDialog);
