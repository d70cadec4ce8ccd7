#pragma once

#include "game/teams/TeamDialogPageControllerBase.h"
#include "game/teams/TeamDocument.h"

class InputField;
class TeamsPlayerSettings;

// Finds a team by its exact name. A member of another team can change to it.
class FindTeamPageController : public TeamDialogPageControllerBase
{
public:
    using Super = TeamDialogPageControllerBase;
    static FindTeamPageController& Build(Node& parent);

    void SetupPage() override;
    void ResetPage() override;

private:
    using Document = std::shared_ptr<TeamDocument>;

    void OnInputValueChanged();
    Task<> OnSubmitButtonClick();
    void HandleTeamSearch(const std::string& teamName, const Document& team);
    void ClearRoster();
    void OnJoinClick(const std::string& teamId);
    void HandleJoinTeam(const std::string& teamId);
    Task<bool> JoinTeam(std::string teamId);
    Task<bool> LeaveThenJoin(std::string teamId);

    Service<TeamsPlayerSettings> _settings;
    Ref<InputField> _nameField;
    Ref<Button> _submitButton;
    Ref<Node> _rows;
    Ref<Node> _emptyPane;
    Document _lastFound;
};
