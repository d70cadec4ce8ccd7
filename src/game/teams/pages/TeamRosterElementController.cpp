#include "game/teams/pages/TeamRosterElementController.h"

#include "base/geometry/ColorForms.h"
#include "base/text/Format.h"
#include "game/teams/crest/TeamCrestImageComponent.h"
#include "game/teams/TeamDialogPageControllerBase.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizedText.h"
#include "kit/texts/UntrustedText.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

TeamRosterElementView& TeamRosterElementView::AddTo(Node& row, Node& qualificationPane)
{
    auto& view = row.Add<TeamRosterElementView>();
    view._crest = TeamCrestImageComponent::Build(row, Place::Left({108, 108}, 30, 4));
    view._nameText = AddLabel(row, Place::TopRow(56, 16, 164, 280), Style::RowLabel, "", Colors::Ink, AlignX::Left);
    view._nameText->GetNode().SetName("Name");
    AddImage(row, Place::TopLeft({40, 40}, 164, 76), "glyphs/people", Colors::InkSoft);
    view._membersCountText =
        AddLabel(row, Place::TopRow(48, 72, 216, 280), Style::HeaderLine, "", Colors::InkSoft, AlignX::Left);
    view._membersCountText->GetNode().SetName("Members");
    AddImage(qualificationPane, Place::Left({36, 36}, 16), "glyphs/lock", Colors::TextOnGrey);
    view._minLevelText = AddLabel(qualificationPane, Place::Fill(52, 0, 8, 0), Style::TabLabel, "", Colors::TextOnGrey);
    view._minLevelText->SetFit(TextFit::Paragraph);
    return view;
}

void TeamRosterElementView::UpdateView(const std::string& teamName, const TeamsRosterInfo& info, int maxMembers)
{
    _crest->Setup(info.Crest);
    SetUntrustedName(*_nameText, teamName);
    const std::string full = ToHex(Colors::InkSoft);
    _membersCountText->SetText(Format(
        "<color=#{0}>{1}</color> <color=#{2}>/ {3}</color>",
        info.MembersCount < maxMembers ? ToHex(Colors::KelpDeep) : full, info.MembersCount, full, maxMembers));
    SetText(*_minLevelText, {"Teams.Row.Locked", std::min(info.MinLevel, 99'999)});
}

TeamRosterElementController& TeamRosterElementController::Build(Node& parent)
{
    Node& node = AddCard(parent, Place::Top({TeamRowWidth, 144})).GetNode();
    node.SetName("TeamRow");
    auto& row = node.Add<TeamRosterElementController>();
    row._qualificationPane =
        AddImage(node, Place::Right({232, 88}, 32, 4), "panels/plain", Colors::NotReached).GetNode();
    row._qualificationPane->SetName("Qualification");
    row._view = TeamRosterElementView::AddTo(node, *row._qualificationPane);
    row._joinButton = AddButton(node, Place::Right({232, 104}, 32, 4), Ocean, "Teams.Row.Join", {.Name = "JoinButton"});
    row._joinButton->OnClick.Add(&row, &TeamRosterElementController::OnJoinClick);
    return row;
}

void TeamRosterElementController::SetupData(
    const std::string& teamName, const TeamsRosterInfo& info, int maxMembers, Callback<std::string> onJoin)
{
    _teamId = teamName;
    _onJoin = std::move(onJoin);
    const bool isQualified = _player->TotalLevelId >= info.MinLevel;
    _joinButton->GetNode().SetActive(isQualified);
    _qualificationPane->SetActive(!isQualified);
    _view->UpdateView(teamName, info, maxMembers);
}
