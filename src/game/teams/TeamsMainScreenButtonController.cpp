#include "game/teams/TeamsMainScreenButtonController.h"

#include "game/account/AccountPlayerSettings.h"
#include "game/account/CloudFailures.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/save/LeaderboardFirestoreSyncDialogController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/connection/CheckInternetConnectionDialogController.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/screens/MenuColumns.h"
#include "game/teams/crest/TeamCrestImageComponent.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/TeamNotices.h"
#include "game/teams/TeamsDialogController.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "game/teams/TeamWaitSign.h"
#include "game/tutorials/GameElementTutorial.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/Shapes.h"
#include "services/device/InternetConnectionInfoService.h"

TeamsMainScreenButtonView& TeamsMainScreenButtonView::AddTo(Node& button)
{
    auto& view = button.Add<TeamsMainScreenButtonView>();
    Node& face = *button.FindNode("Face");
    view._buttonImage = face.FindInSubtree<Image>()->GetNode();
    view._crestImageComponent = TeamCrestImageComponent::Build(face, Place::Center({92, 92}));
    view._lockImage = AddImage(button, Place::TopLeft({52, 52}, -12, -8), "map/lock-mark").GetNode();
    view._lockImage->SetName("Lock");
    view.ResetCrest();
    return view;
}

void TeamsMainScreenButtonView::UpdateCrest(const TeamCrestInfo& crest)
{
    _buttonImage->SetActive(false);
    _crestImageComponent->GetNode().SetActive(true);
    _crestImageComponent->Setup(crest);
}

void TeamsMainScreenButtonView::ResetCrest()
{
    _buttonImage->SetActive(true);
    _crestImageComponent->GetNode().SetActive(false);
}

TeamsMainScreenButtonController& TeamsMainScreenButtonController::AddTo(MenuColumns& menu)
{
    // The distance of the right column from the middle of a phone's screen.
    constexpr float columnX = 428;
    const MenuButton button = menu.AddMenuButton(MenuPlace::Team, "icons/team", "MainMenu.Team");
    Node& root = button.RoundButton.GetNode();
    root.SetName("TeamsButton");
    root.SetActive(false);
    auto& controller = root.Add<TeamsMainScreenButtonController>();
    controller._view = TeamsMainScreenButtonView::AddTo(root);
    root.AddNode("WaitSign", Place::Center({176, 96})).Add<TeamWaitSign>();
    controller._warningImage = *AddBadge(root, "!").GetNode().Parent();
    controller._tutorial = GameElementTutorial::AddBelow(root, columnX, "Teams.Button.Tutorial");
    button.RoundButton.OnClick.Add(&controller, &TeamsMainScreenButtonController::OnButtonClick);
    root.Add<ElementUnLocker>(UnLockElementType::Teams, controller, UnLockerUpdateEvent::OnMainMenuEnable)
        .SetTutorial(ShowTutorialEventType::OnMainMenuEnable);
    return controller;
}

void TeamsMainScreenButtonController::Construct(SoftLaunchController& softLaunch)
{
    _teams->OnTeamDocumentChangedEvent.Add(this, &TeamsMainScreenButtonController::OnDocumentChanged);
    softLaunch.MechanicStatusChangedEvent.Add(this, &TeamsMainScreenButtonController::OnMechanicStatusChanged);
}

bool TeamsMainScreenButtonController::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    // Who has opened the teams before this tip had its turn may already belong to one.
    if (!GetNode().IsActiveInTree() || !_settings->TeamName.Get().empty())
        return false;
    _onTutorialConfirm = onTutorialConfirm;
    _tutorial->ShowTutorial({this, &TeamsMainScreenButtonController::ConfirmTutorial});
    _analytics->TrackTeamsTutorialOpen();
    return true;
}

void TeamsMainScreenButtonController::ResetTutorial()
{
    if (std::exchange(_onTutorialConfirm, {}))
        _tutorial->HideTutorial();
}

void TeamsMainScreenButtonController::ConfirmTutorial()
{
    const Callback<bool> confirm = _onTutorialConfirm;
    ResetTutorial();
    confirm(false);
}

void TeamsMainScreenButtonController::ShowLocked(int unLockLevelId)
{
    _isUnlocked = false;
    _unLockLevelId = unLockLevelId;
    UpdateLock();
}

void TeamsMainScreenButtonController::Unlock()
{
    _isUnlocked = true;
    _unLockLevelId.reset();
    UpdateLock();
}

void TeamsMainScreenButtonController::LockBack(int)
{
    _isUnlocked = false;
    _unLockLevelId.reset();
    GetNode().SetActive(false);
}

void TeamsMainScreenButtonController::OnMechanicStatusChanged(SoftLaunchMechanicType type, bool isOn)
{
    if (type == SoftLaunchMechanicType::Teams)
        GetNode().SetActive(isOn && (_isUnlocked || _unLockLevelId));
}

void TeamsMainScreenButtonController::OnEnable()
{
    OnDocumentChanged(_teams->TeamDocument());
    _teams->UpdateOwnEntry();
}

void TeamsMainScreenButtonController::OnUpdate(float seconds)
{
    if ((_time += seconds) < Interval)
        return;
    _time = 0;
    UpdateLock();
}

void TeamsMainScreenButtonController::UpdateLock()
{
    _view->UpdateView(_isUnlocked && _connection->IsConnected() && _account->AuthController().IsAuthenticate());
}

void TeamsMainScreenButtonController::OnDocumentChanged(const TeamDocument* team)
{
    _warningImage->SetActive(team && HasSomethingToDo(*team));
    if (team)
        _view->UpdateCrest(team->TeamInfo->Crest);
    else
        _view->ResetCrest();
}

bool TeamsMainScreenButtonController::HasSomethingToDo(const TeamDocument& team) const
{
    const std::string id = _teams->CurrentMemberId();
    const TimeSpan window = TimeSpan::FromMinutes(_teams->Config().HelpRequestRestTimeMin);
    for (const auto& [key, message] : team.Chat)
        if (message.IsHelpRequest() && message.MemberId != id && IsValid(message, window, _teams->Now()) &&
            !HasHelped(message, id))
            return true;
    return team.HasHelpToCollect(id);
}

Task<> TeamsMainScreenButtonController::OnButtonClick()
{
    _analytics->TrackTeamsStartScreenClick(_player->TotalLevelId);
    if (!_isUnlocked)
    {
        _analytics->TrackLockedButtonClick(UnLockElementType::Teams);
        co_return _notices->Toast("Teams.Button.Locked", _unLockLevelId.value_or(0));
    }
    ConfirmTutorial();
    if (!_connection->IsConnected() || !_account->IsInitialize())
        co_return ShowNoConnection();
    if (!_accountSettings->FirestoreProgressSaveStatus)
        co_return _dialogs
            ->ShowDialog<LeaderboardFirestoreSyncDialogController>(
                {this, [](TeamsMainScreenButtonController& self) { self._analytics->TrackTeamsNoDataDialogOpen(); }})
            .SetupAnalytics(
                {this,
                 [](TeamsMainScreenButtonController& self) { self._analytics->TrackTeamsNoDataDialogSaveClick(); }});
    if (_isReadingTeam)
        co_return;

    // Until the team is read, the screen would treat the player as one without a team.
    if (_teams->NeedsTeamSync())
    {
        _isReadingTeam = true;
        try
        {
            const auto wait = _teams->HoldWait();
            co_await _teams->Sync(_settings->TeamName);
        }
        catch (const std::exception&)
        {
            LogCloudFailure(std::current_exception());
        }
        _isReadingTeam = false;
        // The player has gone on to something else meanwhile.
        if (!GetNode().IsActiveInTree() || _dialogs->IsExistDialogs())
            co_return;
        if (_teams->NeedsTeamSync())
            co_return ShowNoConnection();
    }
    _dialogs->ShowDialog<TeamsDialogController>();
}

void TeamsMainScreenButtonController::ShowNoConnection()
{
    _dialogs
        ->ShowDialog<CheckInternetConnectionDialogController>(
            {this, [](TeamsMainScreenButtonController& self) { self._analytics->TrackTeamsNoConnectDialogOpen(); }})
        .SetText("Teams.NoConnection.Title", "Teams.NoConnection.Description");
}
