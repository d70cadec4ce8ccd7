#include "game/store/goods/OfferColumn.h"

#include "engine/layout/LineGroup.h"
#include "game/store/goods/GoodsTilesView.h"
#include "game/store/goods/PriceTags.h"
#include "kit/dialogs/BaseDialogController.h"
#include "kit/widgets/panels/DialogPanel.h"
#include "kit/widgets/Shapes.h"

namespace
{
class PanelAroundColumn : public Component
{
public:
    void OnResize() override
    {
        Node& panel = *GetNode().Parent();
        panel.SetSize({panel.Size().X, DialogHeadHeight + GetNode().Size().Y});
    }
};
}

Node& AddOfferColumn(BaseDialogController& dialog)
{
    Node& column = dialog.Panel().AddNode("Column", Place::TopRow(0, DialogHeadHeight));
    column.Add<VerticalGroup>(
        LineSettings{.Spacing = 24, .Margins = {.Left = 0, .Top = 32, .Right = 0, .Bottom = 64}, .FitsHeight = true});
    column.Add<PanelAroundColumn>();
    return column;
}

OfferPicture AddOfferPicture(Node& column, std::string picture)
{
    Node& node = column.AddNode("Picture", Place::Center({OfferColumnWidth, 312}));
    AddImage(node, Place::Center({520, 400}), "glyphs/glow", Colors::Glow);
    Image& image = AddImage(node, Place::Center({296, 296}), std::move(picture));
    image.SetKeepsProportions(true);
    StickerView& sticker = AddSticker(node, Place::Center({192, 192}, {256, 56}));
    sticker.GetNode().SetActive(false);
    return {image, sticker};
}

GoodsTilesView& AddOfferGoods(Node& column)
{
    return AddGoodsTiles(column, Place::Center({OfferColumnWidth, 0}), {Colors::TileReward, 0.5f, 1.3f});
}

Label& AddOfferName(Node& column)
{
    Label& label = AddLabel(column, Place::Center({OfferColumnWidth, 64}), Style::SaleTitle);
    label.GetNode().SetName("Name");
    return label;
}

Label& AddOfferDescription(Node& column)
{
    Label& label = AddParagraph(column, Place::Center({OfferColumnWidth, 104}), "", Colors::InkSoft);
    label.GetNode().SetName("Description");
    return label;
}

void SetTextOrHide(Label& label, std::string text)
{
    Node& node = label.GetNode();
    node.SetActive(!text.empty());
    label.SetText(std::move(text));
    node.SetSize({node.Size().X, label.PreferredSize(node.Size().X).Y + 8});
}
