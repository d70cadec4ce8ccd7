#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "kit/goods/GoodsMap.h"
#include "kit/widgets/pools/UIElementsPool.h"

class LocalizationUtils;

// A tile with one kind of goods and its amount.
class BoundleContainerElementView : public PoolableUIElement
{
public:
    static constexpr Vec2 Size{112, 132};

    static BoundleContainerElementView& Build(Node& parent);

    void Setup(ContainerItemType type, int count, Color background);
    ContainerItemType Type() const { return _type; }

private:
    Service<LocalizationUtils> _texts;
    Ref<Image> _icon;
    Ref<Label> _countText;
    ContainerItemType _type = ContainerItemType::Nothing;
};

// The goods of an offer as tiles: coins first, "no ads" last. Its node is as high as the rows that they need.
class GoodsTilesView : public Component
{
public:
    struct Looks
    {
        Color Background;
        // 0 aligns the tiles left, 0.5 centres them.
        float Align = 0;
        // At least 1.
        float Scale = 1;
    };

    explicit GoodsTilesView(const Looks& looks) : _looks(looks) {}

    void Show(const GoodsMap& goods);
    // For a player who has that already.
    void HideNoAds();
    // Call this before the screen returns to its pool.
    void Clear();

private:
    void AddTile(ContainerItemType type, int count);
    void PlaceTiles();

    const Looks _looks;
    Service<UIElementsPool> _pool;
    std::vector<Ref<BoundleContainerElementView>> _tiles;
};

// Each row holds as many tiles as fit into the width of the place.
GoodsTilesView& AddGoodsTiles(Node& parent, const Place& place, const GoodsTilesView::Looks& looks);
