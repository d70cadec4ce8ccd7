#include "game/teams/pages/TeammatesListElementController.h"

#include "engine/controls/Button.h"
#include "game/profile/AvatarView.h"
#include "game/tournament/rows/RankRow.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float HelpCountWidth = 136;
}

TeammatesListElementView& TeammatesListElementView::Build(Node& parent)
{
    RankRow& row = RankRow::Build(parent, HelpCountWidth);
    Node& node = row.GetNode();
    auto& view = node.Add<TeammatesListElementView>();
    view._row = row;
    view._name = node.FindNode("Name");

    view._leaderMarks = node.AddNode("Leader");
    AddImage(*view._leaderMarks, Place::TopLeft({48, 48}, 194, 2), "icons/crown");
    AddLabel(
        *view._leaderMarks, Place::TopLeft({360, 40}, 252, 64), Style::TabLabel, "Teams.Members.Leader",
        Colors::TextBlue, AlignX::Left);
    AddImage(node, Place::Right({48, 48}, RankRow::ScoreWidth + 80, RankRow::Lift), "icons/heart");
    view._helpText = AddLabel(
        node, Place::Right({68, 56}, RankRow::ScoreWidth + 4, RankRow::Lift), Style::BarNumbers, "", Colors::InkSoft,
        AlignX::Left);
    view._helpText->GetNode().SetName("Helps");
    return view;
}

void TeammatesListElementView::UpdateView(
    int place, const TeamMember& member, int weeklyHelpAmount, bool isLeader, bool isCurrent)
{
    _row->SetPlaceText(place);
    _row->SetOwn(isCurrent);
    _row->Avatar().UpdateView(PortraitOf(member));
    _row->SetName(member.Name);
    _row->SetScore(member.Glow);
    _name->SetPosition({_name->Position().X, RankRow::Lift + (isLeader ? 18.f : 0)});
    _leaderMarks->SetActive(isLeader);
    _helpText->SetText(std::to_string(std::clamp(weeklyHelpAmount, 0, 999)));
}

TeammatesListElementController& TeammatesListElementController::Build(Node& parent)
{
    auto& view = TeammatesListElementView::Build(parent);
    auto& element = view.GetNode().Add<TeammatesListElementController>();
    element._view = view;
    view.GetNode().Add<Button>().OnClick.Add(&element, &TeammatesListElementController::OnElementClick);
    return element;
}

void TeammatesListElementController::MySetup(
    int place, const TeamMember& member, int weeklyHelpAmount, bool isLeader, bool isCurrent, Callback<> onClick)
{
    GetNode().SetName("Row" + std::to_string(place));
    _onClick = isLeader ? Callback<>() : std::move(onClick);
    _view->UpdateView(place, member, weeklyHelpAmount, isLeader, isCurrent);
}
