#include "game/screens/navigation/PageCard.h"

#include "game/screens/navigation/NavBarTabs.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"

PageCard AddPageCard(Node& parent, const NavBarTab& tab, bool isLocked)
{
    constexpr float messageHeight = 136;
    const float height = 656 + (isLocked ? messageHeight : 0);
    Node& card = AddCard(parent, Place::Center({880, height}, {0, 60})).GetNode();
    const Color background = isLocked ? Colors::NotReached : Colors::TileWater;
    Node& tile = AddImage(card, Place::Top({240, 240}, 56), "panels/plain", background).GetNode();
    AddImage(tile, Place::Center({184, 184}), tab.Icon, Colors::White.WithAlpha(isLocked ? 0.55f : 1));
    AddLabel(card, Place::TopRow(80, 328, 48, 48), Style::Title, tab.Name);
    Label* message = nullptr;
    if (isLocked)
    {
        AddImage(tile, Place::BottomRight({88, 88}, -20, -20), "map/lock-mark");
        message = &AddParagraph(card, Place::TopRow(messageHeight, 408, 64, 64), "", Colors::InkSoft);
    }
    Button& back = AddButton(card, Place::Bottom({600, 136}, 64), Ocean, "NavBar.Locked.Back", {.Name = "BackButton"});
    return {message, back};
}
