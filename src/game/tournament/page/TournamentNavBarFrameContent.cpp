#include "game/tournament/page/TournamentNavBarFrameContent.h"

#include "game/analytics/AppAnalytics.h"
#include "game/screens/navigation/NavBarTabs.h"
#include "game/screens/navigation/PageBackground.h"
#include "game/tournament/page/TournamentContentController.h"
#include "game/tournament/TournamentController.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

TournamentComingSoonPaneView& TournamentComingSoonPaneView::Build(Node& parent, Callback<> onBack)
{
    Node& node = parent.AddNode("StatePane");
    auto& pane = node.Add<TournamentComingSoonPaneView>();
    AddPageBackground(node, NavBarMenuElementType::Tournament);
    Node& card = AddCard(node, Place::Center({880, 792}, {0, 60})).GetNode();
    Node& tile = AddImage(card, Place::Top({240, 240}, 56), "panels/plain", Colors::TileWater).GetNode();
    pane._icon = AddImage(tile, Place::Center({184, 184}), "icons/trophy");
    AddLabel(card, Place::TopRow(80, 328, 48, 48), Style::Title, "Tournament.Mechanic.Name");
    pane._message = AddParagraph(card, Place::TopRow(136, 408, 64, 64), "", Colors::InkSoft);
    pane._message->GetNode().SetName("Message");
    Button& back = AddButton(card, Place::Bottom({600, 136}, 64), Ocean, "NavBar.Locked.Back", {.Name = "BackButton"});
    back.OnClick.Add(std::move(onBack));
    node.SetActive(false);
    return pane;
}

void TournamentComingSoonPaneView::UpdateState()
{
    constexpr float updateInterval = 1;
    _timer = updateInterval;
    const bool isOffline = _controller->State() == TournamentStateType::NoInternet;
    _icon->SetPicture(isOffline ? "icons/offline" : "icons/trophy");
    if (isOffline)
        SetText(*_message, "Tournament.Frame.Message.NoInternet");
    else if (const std::optional<TimeSpan> wait = _controller->TimeTillNextWeek())
        SetText(*_message, {"Tournament.Frame.Message.Soon", *wait});
    else
        SetText(
            *_message, _controller->IsConnecting() ? "Firestore.SyncDialog.Loading" : "Tournament.MainMenu.Info.Soon");
}

void TournamentComingSoonPaneView::OnUpdate(float seconds)
{
    if ((_timer -= seconds) <= 0)
        UpdateState();
}

TournamentNavBarFrameContent& TournamentNavBarFrameContent::Build(Node& page, const NavBarTab& tab)
{
    auto& frame = page.AddNode("TournamentScreen").Add<TournamentNavBarFrameContent>();
    const Callback<> onBack(&frame, &TournamentNavBarFrameContent::OnBackButtonClick);
    frame._content = TournamentContentController::Build(frame.Pane(), false);
    frame._content->BackButton().OnClick.Add(onBack);
    frame._statePane = TournamentComingSoonPaneView::Build(frame.Pane(), onBack);
    frame.SetLockable(tab);
    return frame;
}

void TournamentNavBarFrameContent::Construct()
{
    _tournamentController->OnStateChangedEvent.Add(this, &TournamentNavBarFrameContent::ShowState);
}

void TournamentNavBarFrameContent::ShowLocked(int unLockLevelId)
{
    Super::ShowLocked(unLockLevelId);
    _tournamentController->UpdateState();
}

void TournamentNavBarFrameContent::Unlock()
{
    const bool wasLocked = IsLocked();
    Super::Unlock();
    _tournamentController->UpdateState();
    ShowState();
    if (wasLocked)
        _content->Refresh();
}

void TournamentNavBarFrameContent::ShowState()
{
    const TournamentStateType state = _tournamentController->State();
    const bool isCovered = state == TournamentStateType::NoInternet || state == TournamentStateType::ComingSoon;
    _content->GetNode().SetActive(!isCovered);
    _statePane->GetNode().SetActive(isCovered);
    if (isCovered)
        _statePane->UpdateState();
}

void TournamentNavBarFrameContent::OnBackButtonClick()
{
    _analytics->TrackMainScreenBackClickEvent("tournament");
    OnHome();
}
