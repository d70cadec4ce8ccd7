#include "kit/widgets/panels/PanePrizeItemView.h"

#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/widgets/Shapes.h"

PanePrizeItemView& PanePrizeItemView::Build(Node& parent)
{
    Node& node = parent.AddNode("PrizeItem", Place::Center(Size));
    auto& view = node.Add<PanePrizeItemView>();
    view._iconImage = AddImage(node, Place::Top({96, 96}), "");
    view._iconImage->SetKeepsProportions(true);
    view._countText = AddLabel(node, Place::BottomRow(52), Style::BarNumbers);
    view._countText->GetNode().SetName("Count");
    return view;
}

void PanePrizeItemView::Setup(ContainerItemType itemType, int count)
{
    Setup(InventoryItemsSpriteConfig::GetSpriteOrNone(itemType), count);
}

void PanePrizeItemView::Setup(std::string sprite, int count)
{
    _iconImage->SetPicture(std::move(sprite));
    _countText->SetText(Format("×{0}", count));
}
