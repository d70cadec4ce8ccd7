#pragma once

#include "game/teams/TeamDialogPageControllerBase.h"

class Label;
class TeamCrestImageComponent;

// The bar on top: crest, name and head count of the player's team, or just a title.
class TeamPageHeaderView : public TeamDialogPageViewBase
{
public:
    static TeamPageHeaderView& Build(Node& parent);
    void UpdateView() override;

private:
    Ref<Node> _title;
    Ref<Node> _team;
    Ref<TeamCrestImageComponent> _crest;
    Ref<Label> _nameText;
    Ref<Label> _membersText;
};
