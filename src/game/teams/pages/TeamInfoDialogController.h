#pragma once

#include "game/teams/TeamDocument.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class FirestoreTeamsController;
class Image;
class Label;
class TeamCrestImageComponent;
class TeamNotices;

// The details of a team. Others can join the team here, members can leave it, and the leader can edit it.
class TeamInfoDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static TeamInfoDialogController& Build(Node& parent);

    // Call both right after opening the dialog.
    void MySetup(bool isMember, const std::string& teamName, const TeamDocument& team, int maxMembers, bool canEdit);
    void ButtonsSetup(Callback<> onJoin, Callback<> onLeave);
    // Shows the changes of a team that the player is not in: its leader may just be opening it to them.
    void Follow(const std::string& teamName, std::shared_ptr<TeamDocument> team);
    void OnReset() override;

private:
    void UpdateView(const std::string& teamName, const TeamDocument& team);
    // Shows the edit button and the crown, which only the leader has.
    void SetCanEdit(bool canEdit);
    void OnOwnTeamChanged(const TeamDocument* team);
    void OnJoinClick();
    void OnEditClick();
    void OnLeaveClick();

    Service<FirestoreTeamsController> _teams;
    Service<TeamNotices> _notices;
    Service<AppAnalytics> _analytics;
    Ref<TeamCrestImageComponent> _crest;
    Ref<Node> _crown;
    Ref<Label> _nameText;
    Ref<Label> _descriptionText;
    Ref<Label> _membersCountText;
    Ref<Label> _totalGlowText;
    Ref<Label> _weeklyHelpText;
    Ref<Label> _minLevelText;
    Ref<Label> _joinTypeText;
    Ref<Image> _helpItemImage;
    Ref<Node> _joinButton;
    Ref<Node> _editButton;
    Ref<Node> _leaveButton;
    Callback<> _onJoin;
    Callback<> _onLeave;
    std::shared_ptr<TeamDocument> _followed;
    TeamInfo _info;
    int _maxMembers = 0;
};
