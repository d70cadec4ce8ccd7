#include "game/screens/navigation/NavBarLockedPaneView.h"

#include "game/analytics/AppAnalytics.h"
#include "game/screens/navigation/PageGround.h"
#include "game/texts/LocalizationUtils.h"
#include "game/widgets/Buttons.h"
#include "game/widgets/Cards.h"

NavBarLockedPaneView& NavBarLockedPaneView::Build(Node& parent, const NavBarTab& tab)
{
    Node& node = parent.AddNode("LockedPane");
    AddPageGround(node, tab.Type);
    Node& card = AddCard(node, Place::Center({880, 720}, {0, 60})).GetNode();
    AddImage(card, Place::Top({220, 220}, 64), tab.Icon, Colors::White.WithAlpha(0.55f));
    AddImage(card, Place::Top({96, 96}, 212, 84), "map/lock-mark");
    AddLabel(card, Place::TopRow(80, 320, 48, 48), Style::Title, tab.Name);
    auto& pane = node.Add<NavBarLockedPaneView>(tab);
    pane._message = AddParagraph(card, Place::TopRow(110, 408, 64, 64), "", Colors::InkSoft);
    Button& back = AddButton(card, Place::Bottom({600, 136}, 52), Ocean, "NavBar.Locked.Back");
    back.GetNode().SetName("BackButton");
    back.OnClick.Add(&pane, &NavBarLockedPaneView::OnBackClick);
    return pane;
}

void NavBarLockedPaneView::Setup(int unlockLevel)
{
    SetText(*_message, Phrase::Key(_tab.LockedMessage, unlockLevel, _texts->LocalizedString(_tab.Name)));
}

void NavBarLockedPaneView::OnBackClick()
{
    _analytics->TrackMainScreenBackClickEvent(_tab.AnalyticsSource);
    OnBack();
}
