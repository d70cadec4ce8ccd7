#include "game/cove/MenuHeader.h"

#include "engine/layout/LineGroup.h"
#include "engine/layout/SafeArea.h"
#include "game/cove/PlayerProfileButtonView.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/store/shop/ShopButtonController.h"
#include "kit/widgets/controls/Buttons.h"

Button& AddMenuHeader(Node& parent)
{
    Node& header = parent.AddNode("Header");
    header.Add<SafeAreaFitter>();
    // The bag moves up to the edge while there is no portrait.
    Node& left = header.AddNode("Player", Place::TopLeft({248, 112}, 40, 64));
    left.Add<HorizontalGroup>(LineSettings{.Spacing = 24, .Align = {0, 0.5f}});
    PlayerProfileButtonView::Build(left, Place::Center({112, 112}));
    AddInventoryButton(left, Place::Center({112, 112}), ButtonPlace::MainMenu);
    ShopButtonController::Build(header, Place::TopRight({}, 176, 80));
    Button& settings = AddIconButton(header, Place::TopRight({112, 112}, 40, 64), "glyphs/gear", Colors::InkSoft, 76);
    settings.GetNode().SetName("SettingsButton");
    return settings;
}
