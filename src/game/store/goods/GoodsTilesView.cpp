#include "game/store/goods/GoodsTilesView.h"

#include "base/text/Format.h"
#include "game/store/goods/StoreSpriteConfig.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/Shapes.h"

BoundleContainerElementView& BoundleContainerElementView::Build(Node& parent)
{
    Node& node = AddImage(parent, Place::Center(Size), "panels/plain").GetNode();
    auto& tile = node.Add<BoundleContainerElementView>();
    tile._icon = AddImage(node, Place::Center({}), "");
    tile._countText = AddLabel(node, Place::BottomRow(40, 6, 4, 4), Style::Chip);
    return tile;
}

void BoundleContainerElementView::Setup(ContainerItemType type, int count, Color background)
{
    const bool isCoins = type == ContainerItemType::Coins;
    const bool isCounted = type != ContainerItemType::DisableAds;
    const float iconSize = isCoins || !isCounted ? 88 : 76;
    _type = type;
    GetNode().SetName(EnumName(type));
    Find<Image>()->SetColor(background);
    _icon->SetPicture(StoreSpriteConfig::GetGoodsSprite(type, count));
    _icon->GetNode().SetPlace(Place::Center({iconSize, iconSize}, {0, isCounted ? 18.f : 0}));
    _countText->SetText(!isCounted ? "" : isCoins ? _texts->Number(count) : Format("×{0}", count));
}

GoodsTilesView& AddGoodsTiles(Node& parent, const Place& place, const GoodsTilesView::Looks& looks)
{
    return parent.AddNode("Goods", place).Add<GoodsTilesView>(looks);
}

void GoodsTilesView::Show(const GoodsMap& goods)
{
    Clear();
    AddTile(ContainerItemType::Coins, AmountOf(goods, ContainerItemType::Coins));
    for (const auto& [type, count] : goods)
        if (type != ContainerItemType::Coins && type != ContainerItemType::DisableAds)
            AddTile(type, count);
    if (AmountOf(goods, ContainerItemType::DisableAds) == 1)
        AddTile(ContainerItemType::DisableAds, 1);
    PlaceTiles();
}

void GoodsTilesView::HideNoAds()
{
    if (_tiles.empty() || _tiles.back()->Type() != ContainerItemType::DisableAds)
        return;
    _pool->ReturnToPool(*_tiles.back());
    _tiles.pop_back();
    PlaceTiles();
}

void GoodsTilesView::Clear()
{
    for (const auto& tile : std::exchange(_tiles, {}))
        _pool->ReturnToPool(*tile);
}

void GoodsTilesView::AddTile(ContainerItemType type, int count)
{
    if (count <= 0 || StoreSpriteConfig::GetGoodsSprite(type, count).empty())
        return;
    auto& tile = _pool->GetFromPool<BoundleContainerElementView>(GetNode());
    tile.Setup(type, count, _looks.Background);
    _tiles.push_back(tile);
}

void GoodsTilesView::PlaceTiles()
{
    constexpr float gap = 16;
    const Vec2 tileSize = BoundleContainerElementView::Size;
    const float width = GetNode().Size().X;
    const size_t count = _tiles.size();
    // Enlarges the tiles less, if that keeps them in a single row.
    const float fittingScale = ((width + gap) / float(std::max(count, size_t(1))) - gap - 1) / tileSize.X;
    const float scale = std::clamp(fittingScale, 1.f, _looks.Scale);
    const Vec2 step = tileSize * scale + Vec2{gap, gap};
    const size_t perRow = std::max(size_t(1), size_t((width + gap) / step.X));
    for (size_t i = 0; i < count; ++i)
    {
        const size_t row = i / perRow;
        const size_t inRow = std::min(perRow, count - row * perRow);
        const float left = (width + gap - float(inRow) * step.X) * _looks.Align;
        _tiles[i]->GetNode().SetScale(scale);
        _tiles[i]->GetNode().SetPlace(Place::TopLeft(tileSize, left + float(i % perRow) * step.X, float(row) * step.Y));
    }
    const size_t rows = std::max(size_t(1), (count + perRow - 1) / perRow);
    GetNode().SetSize({width, float(rows) * step.Y - gap});
}
