#include "game/teams/pages/TeamPageHeaderView.h"

#include "game/teams/crest/TeamCrestImageComponent.h"
#include "game/teams/FirestoreTeamsController.h"
#include "kit/texts/LocalizedText.h"
#include "kit/texts/UntrustedText.h"
#include "kit/widgets/Shapes.h"

TeamPageHeaderView& TeamPageHeaderView::Build(Node& parent)
{
    // The bar reaches up behind cameras and system bars.
    constexpr float beyond = 240;
    Node& node = parent.AddNode("TeamHeader", Place::TopRow(208));
    AddColorRect(node, Place::TopRow(beyond + 1, -beyond), Colors::HeaderTop);
    AddImage(node, Place::Fill(), "panels/header-bar");
    auto& header = node.Add<TeamPageHeaderView>();
    header._title =
        AddLabel(node, Place::TopRow(96, 72, 176, 176), Style::Title, "Teams.Title", Colors::White).GetNode();

    Node& team = node.AddNode("Team");
    header._team = team;
    Node& frame = AddImage(team, Place::TopLeft({112, 112}, 176, 64), "panels/avatar-frame").GetNode();
    header._crest = TeamCrestImageComponent::Build(frame, Place::Center({92, 92}));
    header._nameText =
        AddLabel(team, Place::TopRow(64, 66, 308, 168), Style::SaleTitle, "", Colors::White, AlignX::Left);
    header._nameText->GetNode().SetName("Name");
    header._membersText =
        AddLabel(team, Place::TopRow(48, 126, 308, 168), Style::HeaderLine, "", Colors::White, AlignX::Left);
    header._membersText->GetNode().SetName("Members");
    return header;
}

void TeamPageHeaderView::UpdateView()
{
    const TeamDocument* team = _teams->TeamDocument();
    _title->SetActive(!team);
    _team->SetActive(team);
    if (!team)
        return;
    _crest->Setup(team->TeamInfo->Crest);
    SetUntrustedName(*_nameText, _teams->Name());
    SetText(*_membersText, {"Teams.Header.Members", int(team->Members.Count()), _teams->Config().MaxMembersCount});
}
