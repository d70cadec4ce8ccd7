#include "game/tournament/page/TournamentContentController.h"

#include "engine/frame/Wait.h"
#include "game/screens/navigation/PageBackground.h"
#include "game/tournament/page/TournamentDialogs.h"
#include "game/tournament/page/TournamentLeagueInfoController.h"
#include "game/tournament/page/TournamentRewardController.h"
#include "game/tournament/page/TournamentRosterController.h"
#include "game/tournament/rows/LoadingPane.h"
#include "game/tournament/rows/RankList.h"
#include "game/tournament/TournamentController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"

TournamentContentController& TournamentContentController::Build(Node& parent, bool isDialog)
{
    Node& node = parent.AddNode("Tournament");
    auto& content = node.Add<TournamentContentController>();
    AddPageBackground(node, NavBarMenuElementType::Tournament, true);
    const RankPage page = AddRankPage(node, "Tournament.Mechanic.Name");
    content._backButton = page.Back;
    page.Info.OnClick.Add(&content, &TournamentContentController::OnInfoButtonClick);
    content._bottom = isDialog ? 16 : RankPageBarHeight;
    content._infoController = TournamentLeagueInfoController::Build(page.Card, page.Info.GetNode());
    content._rosterController = TournamentRosterController::Build(page.Column, content._bottom);
    content._rewardController = TournamentRewardController::Build(
        page.Column, content._bottom, *content._rosterController, *content._infoController);
    content._loadingPane = LoadingPane::Build(page.Column).GetNode();
    return content;
}

void TournamentContentController::Construct()
{
    _tournamentController->OnRoomInitializedEvent.Add(this, &TournamentContentController::UpdateFrame);
    _tournamentController->OnRoomChangedEvent.Add(this, &TournamentContentController::OnRoomChanged);
    _tournamentController->OnStateChangedEvent.Add(this, &TournamentContentController::OnStateChanged);
    _tournamentController->OnProvidersResetEvent.Add(this, &TournamentContentController::Clear);
}

void TournamentContentController::OnNavBarSetup()
{
    _isSetuped = true;
    Refresh();
}

void TournamentContentController::Refresh()
{
    if (!_isSetuped || !_saved->IsTutorialShown)
        return;
    if (_tournamentController->IsRoomConnected())
        UpdateFrame();
    else
        LoadRoomData();
}

Task<> TournamentContentController::LoadRoomData()
{
    _loadingPane->SetActive(true);
    co_await _tournamentController->Setup();
    _loadingPane->SetActive(false);
}

void TournamentContentController::UpdateFrame()
{
    if (!_isSetuped || !_tournamentController->IsRoomConnected())
        return;
    const bool isFinished = _tournamentController->State() == TournamentStateType::Finished;
    _loadingPane->SetActive(false);
    _infoController->Setup(_tournamentController->League());
    _rosterController->Setup();
    _rosterController->SetBottom(_bottom + (isFinished ? TournamentRewardController::Height : 0));
    _rewardController->SetVisible(isFinished);
}

// Updates the whole page at the end of the week, because the final places decide the prizes.
void TournamentContentController::OnStateChanged(TournamentStateType state)
{
    if (state == TournamentStateType::Finished)
        return UpdateFrame();
    _rewardController->SetVisible(false);
    _rosterController->SetBottom(_bottom);
}

// The places change while the player is watching. The last points of a week may arrive after the news of its end.
void TournamentContentController::OnRoomChanged()
{
    if (_isSetuped && _tournamentController->IsRoomConnected())
        _rosterController->Setup();
}

Task<> TournamentContentController::Activate()
{
    if (std::exchange(_isActive, true))
        co_return;
    co_await Wait::Until([this] { return !_isActive || _tournamentController->IsWeekConnected(); });
    if (!_isActive || !_player->IsGameElementUnLock("Tournament") || _saved->IsTutorialShown)
        co_return;
    _player->IsGameElementTutorialShown("Tournament") = true;
    _dialogsManager->ShowDialog<TournamentTutorialDialogController>().OnClosed.Add(
        this, &TournamentContentController::Refresh);
}

void TournamentContentController::OnNavBarReset()
{
    _isSetuped = _isActive = false;
    Clear();
}

void TournamentContentController::Clear()
{
    _rewardController->OnReset();
    _infoController->OnReset();
    _rosterController->OnReset();
}

void TournamentContentController::OnInfoButtonClick()
{
    _rosterController->InvokeOnScroll();
    auto& dialog = _dialogsManager->ShowDialog<TournamentTutorialDialogController>();
    if (!_saved->IsTutorialShown)
        dialog.OnClosed.Add(this, &TournamentContentController::Refresh);
}
