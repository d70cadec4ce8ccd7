#pragma once

#include "base/tasks/Task.h"
#include "game/teams/TeamDialogPageControllerBase.h"

class TeammatesListElementController;
class TeamsPlayerSettings;

// The menu with which the leader can remove a member, a few times a day. It closes after a tap beside its button, and
// when the member has gone or the player is no longer the leader.
class TeammatesPageMenuController : public Component
{
public:
    static TeammatesPageMenuController& Build(Node& parent);

    void Show(const std::string& memberId, const Node& row);
    void Hide() { GetNode().SetActive(false); }
    bool IsShown() const { return GetNode().IsActive(); }

    void OnUpdate(float seconds) override;

private:
    void PlaceBesideRow();
    void OnButtonClick();
    Task<> Remove(std::string memberId);

    Service<FirestoreTeamsController> _teams;
    Service<TeamsPlayerSettings> _settings;
    Service<TeamNotices> _notices;
    Service<AppAnalytics> _analytics;
    Ref<Node> _panel;
    Ref<Node> _upperTip;
    Ref<Node> _lowerTip;
    std::string _memberId;
    Ref<const Node> _row;
};

// The members by their trophies, and the way to the team's details.
class MembersTeamPageController : public TeamDialogPageControllerBase
{
public:
    static MembersTeamPageController& Build(Node& parent);

    void SetupPage() override;
    void ResetPage() override;

protected:
    void UpdatePage() override;
    void UpdateVirtual(float seconds) override;

private:
    // Reuses the existing rows, so that a change does not remove a row while the player is tapping it.
    void FillMembers();
    void ClearMembers(size_t keptRows = 0);
    void OnDescriptionButtonClick();
    void OnLeave();
    Task<> LeaveTeam();

    Ref<ScrollView> _list;
    Ref<TeammatesPageMenuController> _menu;
    std::vector<Ref<TeammatesListElementController>> _rows;
};
