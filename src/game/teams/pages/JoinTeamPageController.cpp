#include "game/teams/pages/JoinTeamPageController.h"

#include "base/tasks/WhenEnded.h"
#include "engine/controls/ScrollView.h"
#include "engine/frame/Clocks.h"
#include "game/account/CloudFailures.h"
#include "game/account/FirestoreProvider.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/pages/TeamInfoDialogController.h"
#include "game/teams/pages/TeamRosterElementController.h"
#include "game/teams/TeamNotices.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/Shapes.h"

JoinTeamPageController& JoinTeamPageController::Build(Node& parent)
{
    auto& page = AddPage<JoinTeamPageController>(parent, "JoinPage");
    page._list = AddTeamList(page.GetNode(), TeamPageTop, 0);
    page._emptyPane = page.GetNode().AddNode("EmptyPane", Place::Center({800, 480}));
    AddImage(*page._emptyPane, Place::Top({240, 240}), "icons/team");
    page._emptyText = AddParagraph(*page._emptyPane, Place::Top({800, 176}, 272), "", Colors::TextOnSky);
    page.AddTutorialButton();
    return page;
}

void JoinTeamPageController::SetupPage()
{
    Super::SetupPage();
    ShowRoster();
}

void JoinTeamPageController::OnEnable()
{
    if (IsSetUp())
        ShowRoster();
}

void JoinTeamPageController::ShowRoster()
{
    if (_roster.Count() >= MaxListedTeams && _lastRosterRequest &&
        _clocks->RealTime() <= *_lastRosterRequest + RosterRequestInterval)
        FillRoster();
    else
        RequestRoster();
}

void JoinTeamPageController::ResetPage()
{
    Super::ResetPage();
    ClearRoster();
}

Task<> JoinTeamPageController::RequestRoster()
{
    const auto wait = _teams->HoldWait();
    _emptyPane->SetActive(false);
    // The last visit's list would jump when the answer comes, perhaps while the player scrolls.
    ClearRoster();
    try
    {
        const auto roster = _account->FirestoreController().Bind<TeamsRosterDocument>(TeamsConsts::RosterPath);
        co_await roster->Read();
        _roster = roster->List;
        _lastRosterRequest = _clocks->RealTime();
        if (_roster.IsEmpty() && IsEnabled())
            AwaitFirstTeam(roster);
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
        _lastRosterRequest.reset();
        if (IsEnabled())
            _notices->ShowFailure(TeamFailure::NoConnection);
    }
    if (IsSetUp())
        FillRoster();
}

void JoinTeamPageController::AwaitFirstTeam(std::shared_ptr<TeamsRosterDocument> roster)
{
    _emptyRoster = std::move(roster);
    _emptyRoster->OnChangeEvent.Add(
        this,
        [](JoinTeamPageController& self, const TeamsRosterDocument& now)
        {
            // Later changes would move the rows below a finger.
            if (!self._roster.IsEmpty())
                return;
            self._roster = now.List;
            self.FillRoster();
        });
    _emptyRoster->Subscribe();
}

void JoinTeamPageController::FillRoster()
{
    ClearRoster();
    for (const auto& [name, info] : _roster)
        if (_settings->CanTeamBeShown(name))
            _pool->GetFromPool<TeamRosterElementController>(_list->Content())
                .SetupData(name, info, _teams->Config().MaxMembersCount, {this, &JoinTeamPageController::OnJoinClick});
    _emptyPane->SetActive(_list->Content().Children().empty());
    SetText(
        *_emptyText, !_lastRosterRequest ? "Teams.NoConnection.Description"
                     : _roster.IsEmpty() ? "Teams.Join.Empty"
                                         : "Teams.Error.Left");
    _list->Content().SetPosition({});
}

void JoinTeamPageController::ClearRoster()
{
    for (auto* row : _list->Content().FindAllInSubtree<TeamRosterElementController>())
        _pool->ReturnToPool(*row);
}

void JoinTeamPageController::UpdateRow(const std::string& teamId)
{
    const TeamsRosterInfo* info = _roster.Find(teamId);
    for (auto* row : _list->Content().FindAllInSubtree<TeamRosterElementController>())
        if (row->TeamId() == teamId && info)
            row->SetupData(
                teamId, *info, _teams->Config().MaxMembersCount, {this, &JoinTeamPageController::OnJoinClick});
        else if (row->TeamId() == teamId)
            _pool->ReturnToPool(*row);
}

Task<> JoinTeamPageController::OnJoinClick(std::string teamId)
{
    if (std::exchange(_isReadingTeam, true))
        co_return;
    const auto read = _teams->GetTeamByName(teamId);
    co_await WhenEnded(read);
    _isReadingTeam = false;
    if (!IsEnabled())
        co_return;
    if (read.Status() != TaskStatus::Done)
        co_return _notices->ShowFailure(TeamFailure::NoConnection);

    const auto team = read.Result();
    if (!team)
    {
        _roster.Remove(teamId);
        UpdateRow(teamId);
        co_return _notices->ShowFailure(TeamFailure::NoTeam, teamId);
    }
    auto& dialog = _dialogs->ShowDialog<TeamInfoDialogController>();
    dialog.MySetup(false, teamId, *team, _teams->Config().MaxMembersCount, false);
    dialog.ButtonsSetup({this, [teamId](JoinTeamPageController& self) { self.JoinTeam(teamId); }}, {});
    dialog.Follow(teamId, team);
    if (TeamsRosterInfo* info = _roster.Find(teamId))
        *info = {team->TeamInfo->Crest, team->TeamInfo->MembersCount, team->TeamInfo->MinLevel};
    UpdateRow(teamId);
}

Task<> JoinTeamPageController::JoinTeam(std::string teamId)
{
    if (!co_await _teams->Join(teamId))
        _notices->ShowFailure(_teams->LastFailure(), teamId);
}
