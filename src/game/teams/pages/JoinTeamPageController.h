#pragma once

#include "game/teams/TeamDialogPageControllerBase.h"
#include "game/teams/TeamDocument.h"

class Clocks;
class FirestoreProvider;
class Label;
class TeamsPlayerSettings;

// The teams that anybody may join.
class JoinTeamPageController : public TeamDialogPageControllerBase
{
public:
    using Super = TeamDialogPageControllerBase;
    static JoinTeamPageController& Build(Node& parent);

    void SetupPage() override;
    void ResetPage() override;
    void OnEnable() override;
    void OnDisable() override { _emptyRoster = nullptr; }

private:
    void ShowRoster();
    Task<> RequestRoster();
    void AwaitFirstTeam(std::shared_ptr<TeamsRosterDocument> roster);
    void FillRoster();
    void ClearRoster();
    // Updates or removes the row of a team after a change in _roster.
    void UpdateRow(const std::string& teamId);
    Task<> OnJoinClick(std::string teamId);
    Task<> JoinTeam(std::string teamId);

    // For a full list. One that has room for every open team is read at each visit: friends on a small server found or
    // open theirs while others are looking.
    static constexpr double RosterRequestInterval = 360;

    Service<FirestoreProvider> _account;
    Service<TeamsPlayerSettings> _settings;
    Service<Clocks> _clocks;
    Ref<ScrollView> _list;
    Ref<Node> _emptyPane;
    Ref<Label> _emptyText;
    OrderedMap<std::string, TeamsRosterInfo> _roster;
    // Followed while there is no open team: a friend may be founding the first.
    std::shared_ptr<TeamsRosterDocument> _emptyRoster;
    // When the roster was read, by Clocks::RealTime; nothing if the last request has failed.
    std::optional<double> _lastRosterRequest;
    bool _isReadingTeam = false;
};
