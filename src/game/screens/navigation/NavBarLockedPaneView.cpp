#include "game/screens/navigation/NavBarLockedPaneView.h"

#include "game/analytics/AppAnalytics.h"
#include "game/screens/navigation/PageBackground.h"
#include "game/screens/navigation/PageCard.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/texts/LocalizedText.h"

NavBarLockedPaneView& NavBarLockedPaneView::Build(Node& parent, const NavBarTab& tab)
{
    Node& node = parent.AddNode("LockedPane");
    AddPageBackground(node, tab.Type);
    auto& pane = node.Add<NavBarLockedPaneView>(tab);
    const PageCard card = AddPageCard(node, tab, true);
    pane._message = *card.Message;
    card.Back.OnClick.Add(&pane, &NavBarLockedPaneView::OnBackClick);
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
