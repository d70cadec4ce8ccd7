#include "game/teams/pages/MembersTeamPageController.h"

#include "engine/controls/ClickArea.h"
#include "engine/controls/ScrollView.h"
#include "engine/journeys/checks/TextCover.h"
#include "game/analytics/AppAnalytics.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/pages/TeamInfoDialogController.h"
#include "game/teams/pages/TeammatesListElementController.h"
#include "game/teams/TeamNotices.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "game/tournament/rows/RankRow.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr Vec2 MemberMenuSize{440, 176};
// From the middle of the row to that of the menu.
constexpr float MemberMenuDistance = 168;
}

TeammatesPageMenuController& TeammatesPageMenuController::Build(Node& parent)
{
    Node& node = parent.AddNode("MemberMenu");
    node.SetActive(false);
    auto& menu = node.Add<TeammatesPageMenuController>();
    AddColorRect(node, Place::Fill(-2000, -240, -2000, -240), Colors::Dim.WithAlpha(0.25f));
    node.Add<ClickArea>().OnClick.Add(&menu, &TeammatesPageMenuController::Hide);
    menu._panel = AddImage(node, Place::Center({TeamRowWidth + 8, RankRow::Height + 8}), "panels/frame").GetNode();
    menu._upperTip =
        AddTip(*menu._panel, Place::Center(MemberMenuSize, {0, MemberMenuDistance}), MemberMenuSize.X / 2).GetNode();
    menu._lowerTip =
        AddTipBelow(*menu._panel, Place::Center(MemberMenuSize, {0, -MemberMenuDistance}), MemberMenuSize.X / 2)
            .GetNode();
    for (const auto& tip : {menu._upperTip, menu._lowerTip})
    {
        tip->Add<TextCover>();
        AddButton(*tip, Place::Center({376, 112}, {0, 4}), Coral, "Teams.Members.Remove", {.Name = "RemoveButton"})
            .OnClick.Add(&menu, &TeammatesPageMenuController::OnButtonClick);
    }
    return menu;
}

void TeammatesPageMenuController::Show(const std::string& memberId, const Node& row)
{
    GetNode().SetActive(true);
    _memberId = memberId;
    _row = row;
    PlaceBesideRow();
}

void TeammatesPageMenuController::OnUpdate(float)
{
    if (_teams->IsLeader() && _teams->Team().HasMember(_memberId) && _row)
        PlaceBesideRow();
    else
        Hide();
}

void TeammatesPageMenuController::PlaceBesideRow()
{
    const float y = GetNode().WorldToLocal(_row->WorldCenter()).Y;
    _panel->SetPosition({0, y});
    const bool fitsBelow = y - MemberMenuDistance - MemberMenuSize.Y / 2 > -GetNode().Size().Y / 2;
    _lowerTip->SetActive(fitsBelow);
    _upperTip->SetActive(!fitsBelow);
}

void TeammatesPageMenuController::OnButtonClick()
{
    if (_settings->TeammatesKickToday >= _teams->Config().TeammateMaxExcludeCount)
        return _notices->Toast("Teams.Members.CantRemove");
    _analytics->TrackTeamsUserExcludeDialogOpen();
    _notices->Confirm(
        "Teams.Dialog.Confirmation.Member.Exclude", _teams->Team().Members.At(_memberId).Name,
        {this, [memberId = _memberId](TeammatesPageMenuController& self) { self.Remove(memberId); }}, {},
        [&teams = *_teams, memberId = _memberId] { return teams.IsLeader() && teams.Team().HasMember(memberId); });
}

Task<> TeammatesPageMenuController::Remove(std::string memberId)
{
    // Counted at once, even if the removal fails. Otherwise the leader could exceed the limit while an answer is slow.
    _settings->TeammatesKickToday += 1;
    Hide();
    if (!co_await _teams->Kick(memberId))
        _notices->ShowFailure(_teams->LastFailure());
}

MembersTeamPageController& MembersTeamPageController::Build(Node& parent)
{
    auto& page = AddPage<MembersTeamPageController>(parent, "MembersPage");
    page._list = AddTeamList(page.GetNode(), TeamPageTop, 0, RankRow::Spacing);
    AddTeamHeaderButton(page.GetNode(), "DetailsButton", "icons/team")
        .OnClick.Add(&page, &MembersTeamPageController::OnDescriptionButtonClick);
    page._menu = TeammatesPageMenuController::Build(page.GetNode());
    return page;
}

void MembersTeamPageController::SetupPage()
{
    TeamDialogPageControllerBase::SetupPage();
    FillMembers();
    _list->Content().SetPosition({});
}

void MembersTeamPageController::ResetPage()
{
    TeamDialogPageControllerBase::ResetPage();
    _menu->Hide();
    ClearMembers();
}

void MembersTeamPageController::UpdatePage()
{
    FillMembers();
    TeamDialogPageControllerBase::UpdatePage();
}

// The list does not change while the menu of one of its rows is open.
void MembersTeamPageController::UpdateVirtual(float seconds)
{
    LockUpdate = _menu->IsShown();
    TeamDialogPageControllerBase::UpdateVirtual(seconds);
}

void MembersTeamPageController::FillMembers()
{
    if (!_teams->HasTeam())
        return;
    const TeamDocument& team = _teams->Team();
    const std::string playerId = _teams->CurrentMemberId();
    std::vector<std::string> ids = team.Members.Keys();
    std::ranges::stable_sort(ids, std::greater(), [&](const std::string& id) { return team.Members.At(id).Glow; });

    ClearMembers(ids.size());
    for (size_t i = 0; i < ids.size(); ++i)
    {
        if (i == _rows.size())
            _rows.emplace_back(_pool->GetFromPool<TeammatesListElementController>(_list->Content()));
        const std::string& id = ids[i];
        const Callback<> openMenu(
            this, [id, row = _rows[i]](MembersTeamPageController& self) { self._menu->Show(id, row->GetNode()); });
        _rows[i]->MySetup(
            int(i + 1), team.Members.At(id), team.GetMembwerWeeklyHelp(id, _teams->Now()), team.IsLedBy(id),
            id == playerId, team.IsLedBy(playerId) ? openMenu : Callback<>());
    }
}

void MembersTeamPageController::ClearMembers(size_t keptRows)
{
    for (; _rows.size() > keptRows; _rows.pop_back())
        _pool->ReturnToPool(*_rows.back());
}

void MembersTeamPageController::OnDescriptionButtonClick()
{
    const TeamDocument& team = _teams->Team();
    auto& dialog = _dialogs->ShowDialog<TeamInfoDialogController>();
    dialog.MySetup(
        true, _teams->Name(), team, _teams->Config().MaxMembersCount, team.IsLedBy(_teams->CurrentMemberId()));
    dialog.ButtonsSetup({}, {this, &MembersTeamPageController::OnLeave});
}

void MembersTeamPageController::OnLeave()
{
    _analytics->TrackTeamsLeftDialogOpen();
    _notices->Confirm(
        "Teams.Dialog.Confirmation.Team.Left", _teams->Name(), {this, &MembersTeamPageController::LeaveTeam});
}

Task<> MembersTeamPageController::LeaveTeam()
{
    if (!co_await _teams->Leave())
        _notices->ShowFailure(_teams->LastFailure());
}
