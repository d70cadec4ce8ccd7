#include "game/store/shop/ShopScenery.h"

#include "engine/controls/ClickArea.h"
#include "engine/layout/SafeArea.h"
#include "kit/widgets/Shapes.h"

void AddShopBackground(Node& parent)
{
    parent.AddNode("Blocker").Add<ClickArea>();
    Node& background = parent.AddNode("Ground");
    background.SetCachedAsPicture(true);
    AddImage(background, Place::Fill(), "scenes/ground-shop");
    AddImage(background, Place::BottomRow(204), "scenes/waves", Colors::ShopWaves[0]);
    AddImage(background, Place::BottomRow(170, 0, -38, -38), "scenes/waves", Colors::ShopWaves[1]);
}

Node& AddShopHeader(Node& parent)
{
    // The bar reaches up behind cameras and system bars.
    constexpr float beyond = 240;
    Node& header = parent.AddNode("Header");
    header.Add<SafeAreaFitter>();
    AddImage(header, Place::TopRow(ShopAwningHeight, ShopHeaderHeight), "scenes/awning").SetRepeated(true);
    AddColorRect(header, Place::TopRow(beyond + 1, -beyond), Colors::HeaderTop);
    AddImage(header, Place::TopRow(ShopHeaderHeight), "panels/header-bar").GetNode().Add<ClickArea>();
    AddLabel(header, Place::TopLeft({400, 96}, 40, 72), Style::Title, "Store.Title", Colors::White, AlignX::Left);
    return header;
}
