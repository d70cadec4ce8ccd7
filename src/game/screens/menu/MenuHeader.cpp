#include "game/screens/menu/MenuHeader.h"

#include "engine/layout/SafeArea.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/screens/menu/PlayerProfileButtonView.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/widgets/controls/Buttons.h"

Button& AddMenuHeader(Node& parent)
{
    Node& header = parent.AddNode("Header");
    header.Add<SafeAreaFitter>();
    PlayerProfileButtonView::Build(header, Place::TopLeft({112, 112}, 40, 64));
    AddInventoryButton(header, Place::TopLeft({112, 112}, 176, 64), ButtonPlace::MainMenu);
    AddCoinCountView(header, Place::TopRight({}, 176, 80));
    Button& settings = AddIconButton(header, Place::TopRight({112, 112}, 40, 64), "glyphs/gear", Colors::InkSoft, 76);
    settings.GetNode().SetName("SettingsButton");
    return settings;
}
