#include "game/teams/pages/FindTeamPageController.h"

#include "base/tasks/WhenEnded.h"
#include "base/text/LetterKinds.h"
#include "game/analytics/AppAnalytics.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/form/TeamTextInputs.h"
#include "game/teams/pages/TeamInfoDialogController.h"
#include "game/teams/pages/TeamRosterElementController.h"
#include "game/teams/TeamNotices.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

FindTeamPageController& FindTeamPageController::Build(Node& parent)
{
    auto& page = AddPage<FindTeamPageController>(parent, "FindPage");
    Node& column = page.GetNode().AddNode("Column", TeamColumn(TeamPageTop, 0));
    page._nameField = TeamNameTextInput::Build(column, Place::TopRow(112, 16, 40, 176), "SearchField").Input();
    page._nameField->AllowAnyLetter();
    page._nameField->OnTextChanged.Add(&page, &FindTeamPageController::OnInputValueChanged);
    page._nameField->OnEndEdit.Add(
        &page,
        [](FindTeamPageController& self, EditEnd end)
        {
            if (end == EditEnd::Enter)
                self._submitButton->Click();
        });
    page._submitButton = AddButton(
        column, Place::TopRight({112, 112}, 40, 16), Coral, "",
        {.Name = "SearchButton", .Picture = "glyphs/search", .PictureSize = 60});
    page._submitButton->OnClick.Add(&page, &FindTeamPageController::OnSubmitButtonClick);
    page._rows = column.AddNode("Rows", Place::Fill(40, 168, 40, 0));
    page._emptyPane = page.GetNode().AddNode("EmptyPane", Place::Center({800, 480}));
    AddImage(*page._emptyPane, Place::Top({240, 240}), "items/spyglass");
    AddParagraph(*page._emptyPane, Place::Top({800, 176}, 272), "Teams.Find.Empty", Colors::TextOnSky);
    return page;
}

void FindTeamPageController::SetupPage()
{
    Super::SetupPage();
    _nameField->SetText("");
    OnInputValueChanged();
}

void FindTeamPageController::ResetPage()
{
    Super::ResetPage();
    ClearRoster();
}

void FindTeamPageController::OnInputValueChanged()
{
    _submitButton->SetInteractable(!TrimWhiteSpace(_nameField->Text()).empty());
}

Task<> FindTeamPageController::OnSubmitButtonClick()
{
    // Many keyboards add a space after a word. No team's name ends with one.
    const std::string name = TrimWhiteSpace(_nameField->Text());
    if (!_settings->CanTeamBeShown(name))
        co_return _notices->Toast("Teams.Error.Left");
    // Never uses an earlier result: a friend may just have founded the team, or opened it.
    const auto read = _teams->GetTeamByName(name);
    co_await WhenEnded(read);
    if (!IsSetUp())
        co_return;
    if (read.Status() == TaskStatus::Done)
        HandleTeamSearch(name, read.Result());
    else
        _notices->ShowFailure(TeamFailure::NoConnection);
}

void FindTeamPageController::HandleTeamSearch(const std::string& teamName, const Document& team)
{
    ClearRoster();
    _lastFound = team;
    if (!team)
        return;
    _emptyPane->SetActive(false);
    const TeamInfo& info = *team->TeamInfo;
    auto& row = _pool->GetFromPool<TeamRosterElementController>(*_rows);
    row.GetNode().SetPlace(Place::Top(row.GetNode().Size()));
    row.SetupData(
        teamName, {info.Crest, info.MembersCount, info.MinLevel}, _teams->Config().MaxMembersCount,
        {this, &FindTeamPageController::OnJoinClick});
}

void FindTeamPageController::ClearRoster()
{
    for (auto* row : _rows->FindAllInSubtree<TeamRosterElementController>())
        _pool->ReturnToPool(*row);
    _emptyPane->SetActive(true);
}

void FindTeamPageController::OnJoinClick(const std::string& teamId)
{
    auto& dialog = _dialogs->ShowDialog<TeamInfoDialogController>();
    dialog.MySetup(false, teamId, *_lastFound, _teams->Config().MaxMembersCount, false);
    dialog.ButtonsSetup({this, [teamId](FindTeamPageController& self) { self.HandleJoinTeam(teamId); }}, {});
    dialog.Follow(teamId, _lastFound);
}

void FindTeamPageController::HandleJoinTeam(const std::string& teamId)
{
    if (!_teams->HasTeam())
        JoinTeam(teamId);
    else if (_teams->Name() != teamId)
        _notices->Confirm(
            "Teams.Dialog.Confirmation.Team.Change", teamId,
            {this, [teamId](FindTeamPageController& self) { self.LeaveThenJoin(teamId); }},
            {this, [](FindTeamPageController& self) { self._analytics->TrackTeamsChangeDialogOpen(); }});
}

Task<bool> FindTeamPageController::JoinTeam(std::string teamId)
{
    const bool hasJoined = co_await _teams->Join(teamId);
    if (!hasJoined)
        _notices->ShowFailure(_teams->LastFailure(), teamId);
    co_return hasJoined;
}

Task<bool> FindTeamPageController::LeaveThenJoin(std::string teamId)
{
    // Checks the new team once more before leaving the old one: the search may be hours old, and the player may be
    // unable to return.
    const auto read = _teams->GetTeamByName(teamId);
    co_await WhenEnded(read);
    TeamFailure failure = TeamFailure::NoConnection;
    if (read.Status() == TaskStatus::Done)
    {
        const Document team = read.Result();
        failure =
            team ? TeamOperations::CheckJoin(*team->TeamInfo, _teams->PlayerLevel(), _teams->Config().MaxMembersCount)
                 : TeamFailure::NoTeam;
    }
    if (failure == TeamFailure::None && _teams->HasTeam() && !co_await _teams->Leave())
        failure = _teams->LastFailure();
    if (failure != TeamFailure::None)
    {
        _notices->ShowFailure(failure, teamId);
        co_return false;
    }
    if (!co_await JoinTeam(teamId))
        co_return false;
    _analytics->TrackTeamsChangeCurrentTeam();
    co_return true;
}
