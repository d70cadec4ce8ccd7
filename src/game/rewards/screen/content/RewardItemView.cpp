#include "game/rewards/screen/content/RewardItemView.h"

#include "engine/layout/LineGroup.h"
#include "engine/nodes/Scene.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/widgets/panels/Chips.h"

namespace
{
constexpr float SocketGap = 72;
}

RewardItemView& RewardItemView::Build(Node& parent)
{
    Node& node = AddImage(parent, Place::Center(Size), "map/bubble").GetNode();
    node.SetName("RewardItem");
    auto& item = node.Add<RewardItemView>();
    item._icon = AddImage(node, Place::Center({116, 116}, {0, 2}), "");
    item._icon->SetKeepsProportions(true);
    item._lock = AddImage(node, Place::TopRight({64, 64}, -4, -4), "map/lock-mark").GetNode();
    item._countChip = AddChip(node, Place::Bottom({}, -30), ChipKind::White, "");
    return item;
}

void RewardItemView::Setup(ContainerItemType kind, int count, bool isGrayscale)
{
    _kind = kind;
    _count = count;
    GetNode().SetOpacity(1);
    GetNode().SetScale(1);
    _icon->GetNode().SetScale(1);
    _icon->SetPicture(
        kind == ContainerItemType::Coins ? "items/coins-3" : InventoryItemsSpriteConfig::GetContainerItemSprite(kind));
    _countChip->SetText("×" + std::to_string(count));
    _lock->SetActive(false);
    SetGrayscale(isGrayscale);
    IsReadyToShip = !isGrayscale;
}

void RewardItemView::SetLocked(bool isLocked)
{
    _lock->SetActive(isLocked);
    SetGrayscale(isLocked);
    IsReadyToShip = !isLocked;
}

void RewardItemView::SetGrayscale(bool isGrayscale)
{
    _isGrayscaled = isGrayscale;
    _icon->SetGrey(isGrayscale);
}

Sequence RewardItemView::AnimateOpen()
{
    Sequence opening;
    if (_isGrayscaled)
        opening.Append(Tween::Scale(_icon, 1.2f, 0.3f))
            .AppendCallback(this, [](RewardItemView& self) { self.SetLocked(false); })
            .Append(Tween::Scale(_icon, 1, 0.15f));
    return opening;
}

RewardRows& RewardRows::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("Goods", place);
    node.Add<VerticalGroup>(LineSettings{.Spacing = 48});
    auto& rows = node.Add<RewardRows>();
    for (int i = 0; i < 2; ++i)
    {
        Node& row = node.AddNode("Row", Place::Center({place.SizeDelta.X, RewardItemView::Size.Y}));
        row.Add<HorizontalGroup>(LineSettings{.Spacing = SocketGap});
        for (size_t k = 0; k < MaxCount / 2; ++k)
            row.AddNode("Socket", Place::Center(RewardItemView::Size));
        rows._rows.emplace_back(row);
    }
    return rows;
}

std::vector<Ref<Node>> RewardRows::LayOutSockets(size_t count)
{
    count = std::min(count, MaxCount);
    const size_t above = count > MaxCount / 2 ? count / 2 : 0;
    // A single row has room to be larger.
    GetNode().SetScale(above > 0 ? 1 : 1.2f);
    // With four goods, the lower two move apart, so that all four form an arch over the chest.
    _rows[1]->Find<HorizontalGroup>()->SetSettings({.Spacing = count == 4 ? 400 : SocketGap});
    std::vector<Ref<Node>> sockets;
    for (const auto& [row, used] : {std::pair{_rows[0], above}, {_rows[1], count - above}})
    {
        row->SetActive(used > 0);
        for (size_t i = 0; const auto& socket : row->Children())
        {
            socket->SetActive(i++ < used);
            if (socket->IsActive())
                sockets.emplace_back(*socket);
        }
    }
    return sockets;
}
