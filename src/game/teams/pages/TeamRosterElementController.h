#pragma once

#include "cloud/teams/TeamRecords.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Button;
class Label;
class PlayerSettings;
class TeamCrestImageComponent;

// Crest, name, members and the level that a team asks for.
class TeamRosterElementView : public Component
{
public:
    static TeamRosterElementView& AddTo(Node& row, Node& qualificationPane);
    void UpdateView(const std::string& teamName, const TeamsRosterInfo& info, int maxMembers);

private:
    Ref<TeamCrestImageComponent> _crest;
    Ref<Label> _nameText;
    Ref<Label> _membersCountText;
    Ref<Label> _minLevelText;
};

// A team in a list. Players whose level is too low see a lock instead of the button.
class TeamRosterElementController : public PoolableUIElement
{
public:
    static TeamRosterElementController& Build(Node& parent);

    // The callback gets the team's name.
    void SetupData(
        const std::string& teamName, const TeamsRosterInfo& info, int maxMembers, Callback<std::string> onJoin);
    const std::string& TeamId() const { return _teamId; }
    void OnReset() override { _onJoin = {}; }

private:
    void OnJoinClick() { _onJoin(_teamId); }

    Service<PlayerSettings> _player;
    Ref<TeamRosterElementView> _view;
    Ref<Button> _joinButton;
    Ref<Node> _qualificationPane;
    std::string _teamId;
    Callback<std::string> _onJoin;
};
