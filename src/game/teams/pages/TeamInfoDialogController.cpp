#include "game/teams/pages/TeamInfoDialogController.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "game/analytics/AppAnalytics.h"
#include "game/teams/crest/TeamCrestImageComponent.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/form/TeamEditDialogController.h"
#include "game/teams/TeamNotices.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/texts/UntrustedText.h"

TeamInfoDialogController& TeamInfoDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<TeamInfoDialogController>(parent, {.Title = "MainMenu.Team", .Height = 1372});
    Node& panel = dialog.Panel();
    dialog._crest = TeamCrestImageComponent::Build(panel, Place::Top({200, 200}, 196));
    dialog._crown = AddImage(dialog._crest->GetNode(), Place::TopRight({76, 76}, -28, -12), "icons/crown").GetNode();
    dialog._nameText = AddLabel(panel, Place::Top({824, 72}, 408), Style::Title);
    dialog._nameText->GetNode().SetName("Name");
    dialog._descriptionText = AddLabel(panel, Place::Top({808, 188}, 480), Style::SecondLine, "", Colors::InkSoft);
    dialog._descriptionText->GetNode().SetName("Description");

    float top = 676;
    const auto addLine = [&](const char* name, const char* icon) -> Label&
    {
        Node& line = panel.AddNode(name, Place::TopRow(92, std::exchange(top, top + 92), 56, 56));
        AddImage(line, Place::Left({64, 64}, 8), icon);
        AddColorRect(line, Place::TopRow(3), Colors::Divider);
        AddLabel(
            line, Place::Fill(96, 0, 320, 0), Style::Body, Phrase::Key(std::string("Teams.Info.") + name), Colors::Ink,
            AlignX::Left);
        Label& value = AddLabel(line, Place::Right({304, 88}, 8), Style::TileNumber, "", Colors::Ink, AlignX::Right);
        value.GetNode().SetName("Value");
        return value;
    };
    dialog._membersCountText = addLine("Members", "icons/team");
    dialog._totalGlowText = addLine("Trophies", "icons/trophy");
    dialog._weeklyHelpText = addLine("WeeklyHelp", "icons/hint-seahorse");
    dialog._helpItemImage = dialog._weeklyHelpText->GetNode().Parent()->FindInSubtree<Image>();
    dialog._minLevelText = addLine("MinLevel", "icons/star");
    dialog._joinTypeText = addLine("Type", "icons/lock");

    const auto addButton = [&](const char* name, const Place& place, ButtonKind kind, const char* text,
                               auto onClick) -> Node&
    {
        Button& button = AddButton(panel, place, kind, text, {.Name = name, .Text = Style::Button});
        button.OnClick.Add(&dialog, onClick);
        return button.GetNode();
    };
    dialog._joinButton = addButton(
        "JoinButton", Place::Bottom({560, 136}, 64), Coral, "Teams.Tab.Join", &TeamInfoDialogController::OnJoinClick);
    dialog._leaveButton = addButton(
        "LeaveButton", Place::Bottom({400, 136}, 64), Paper, "Teams.Info.Leave",
        &TeamInfoDialogController::OnLeaveClick);
    dialog._editButton = addButton(
        "EditButton", Place::Bottom({400, 136}, 64, 212), Ocean, "Teams.Info.Edit",
        &TeamInfoDialogController::OnEditClick);
    dialog._leaveButton->SetActive(false);
    dialog._editButton->SetActive(false);
    return dialog;
}

void TeamInfoDialogController::MySetup(
    bool isMember, const std::string& teamName, const TeamDocument& team, int maxMembers, bool canEdit)
{
    _analytics->TrackTeamsInfoDialogOpen();
    _maxMembers = maxMembers;
    UpdateView(teamName, team);
    _joinButton->SetActive(!isMember);
    _leaveButton->SetActive(isMember);
    SetCanEdit(isMember && canEdit);
    if (isMember)
        _teams->OnTeamDocumentChangedEvent.Add(this, &TeamInfoDialogController::OnOwnTeamChanged);
}

void TeamInfoDialogController::SetCanEdit(bool canEdit)
{
    _leaveButton->SetPosition({canEdit ? -212.f : 0, _leaveButton->Position().Y});
    _editButton->SetActive(canEdit);
    _crown->SetActive(canEdit);
}

void TeamInfoDialogController::ButtonsSetup(Callback<> onJoin, Callback<> onLeave)
{
    _onJoin = std::move(onJoin);
    _onLeave = std::move(onLeave);
}

void TeamInfoDialogController::Follow(const std::string& teamName, std::shared_ptr<TeamDocument> team)
{
    _followed = std::move(team);
    _followed->OnChangeEvent.Add(
        this, [teamName](TeamInfoDialogController& self, const TeamDocument& now) { self.UpdateView(teamName, now); });
    _followed->Subscribe();
}

void TeamInfoDialogController::OnReset()
{
    Super::OnReset();
    _teams->OnTeamDocumentChangedEvent.RemoveAll(this);
    ButtonsSetup({}, {});
    if (const auto followed = std::exchange(_followed, nullptr))
    {
        followed->OnChangeEvent.RemoveAll(this);
        followed->Unsubscribe();
    }
}

void TeamInfoDialogController::OnOwnTeamChanged(const TeamDocument* team)
{
    if (!team)
        return IsOpened() ? CloseDialog() : void();
    UpdateView(_teams->Name(), *team);
    SetCanEdit(_teams->IsLeader());
}

void TeamInfoDialogController::UpdateView(const std::string& teamName, const TeamDocument& team)
{
    int64_t glow = 0;
    for (const auto& [id, member] : team.Members)
        glow += member.Glow;
    int64_t help = 0;
    if (const auto* week = team.GetWeeklyHelp(_teams->Now()))
        for (const auto& [id, count] : *week)
            help += count;

    _info = *team.TeamInfo;
    _crest->Setup(_info.Crest);
    SetUntrustedName(*_nameText, teamName);
    // Removes line breaks, for which the box has no room.
    SetUntrustedText(
        *_descriptionText, GetFirstUtf16Units(CleanUntrustedName(_info.Description), MaxTeamDescriptionLength));
    _membersCountText->SetText(Format("{0} / {1}", _info.MembersCount, _maxMembers));
    SetText(*_totalGlowText, Phrase::Number(std::max<int64_t>(glow, 0)));
    SetText(*_weeklyHelpText, Phrase::Number(std::max<int64_t>(help, 0)));
    _minLevelText->SetText(std::to_string(_info.MinLevel));
    SetText(*_joinTypeText, Phrase::Key(JoinTypeKey(_info.JoinType)));
    _helpItemImage->SetPicture(InventoryItemsSpriteConfig::GetSpriteOrNone(_teams->Config().HelpRequestItemType));
}

void TeamInfoDialogController::OnJoinClick()
{
    if (const TeamFailure failure = TeamOperations::CheckJoin(_info, _teams->PlayerLevel(), _maxMembers);
        failure != TeamFailure::None)
        return _notices->ShowFailure(failure);
    // The dialog closes first, because closing removes all toasts, including one that the action may show.
    const Callback<> join = std::exchange(_onJoin, {});
    CloseDialog();
    join();
}

void TeamInfoDialogController::OnEditClick()
{
    Dialogs().ShowDialog<TeamEditDialogController>();
}

void TeamInfoDialogController::OnLeaveClick()
{
    const Callback<> leave = std::exchange(_onLeave, {});
    CloseDialog();
    leave();
}
