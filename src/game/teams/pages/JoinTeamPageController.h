#pragma once

#include "game/teams/TeamDialogPageControllerBase.h"
#include "game/teams/TeamDocument.h"

class Clocks;
class FirestoreProvider;
class TeamsPlayerSettings;

// The teams that anybody may join.
class JoinTeamPageController : public TeamDialogPageControllerBase
{
public:
    using Super = TeamDialogPageControllerBase;
    static JoinTeamPageController& Build(Node& parent);

    void SetupPage() override;
    void ResetPage() override;

private:
    Task<> RequestRoster();
    void FillRoster();
    void ClearRoster();
    // Updates or removes the row of a team after a change in _roster.
    void UpdateRow(const std::string& teamId);
    Task<> OnJoinClick(std::string teamId);
    Task<> JoinTeam(std::string teamId);

    static constexpr double RosterRequestInterval = 360;

    Service<FirestoreProvider> _account;
    Service<TeamsPlayerSettings> _settings;
    Service<Clocks> _clocks;
    Ref<ScrollView> _list;
    Ref<Node> _emptyPane;
    OrderedMap<std::string, TeamsRosterInfo> _roster;
    // The time of the last successful request, by Clocks::RealTime.
    std::optional<double> _lastRosterRequest;
    bool _isReadingTeam = false;
};
