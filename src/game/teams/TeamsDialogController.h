#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class FirestoreTeamsController;
class HideableCoinsCountView;
class Image;
class Label;
class TeamDialogPageControllerBase;
class TeamNotices;
class TeamPageHeaderView;
class TeamTabGroupController;
class TeamsPlayerSettings;

// The whole screen of teams: three tabs for a player without a team, and three for a member.
class TeamsDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static TeamsDialogController& Build(Node& parent);
    void Construct(
        FirestoreTeamsController& teams, TeamsPlayerSettings& settings, TeamNotices& notices, AppAnalytics& analytics);

    void OnSetup() override;
    void OnReset() override;
    // The bar of the chat stands where the banner would.
    bool IsStayBanner() const override { return false; }

protected:
    void OnDialogAnimationComplete() override;

private:
    void OnTeamStatusChanged(bool hasTeam);
    void ShowTabs(bool hasTeam);
    void ResetPages();
    void ShowTutorialDialog();
    void ShowKickWarningDialog();

    FirestoreTeamsController* _teams = nullptr;
    TeamsPlayerSettings* _settings = nullptr;
    TeamNotices* _notices = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<TeamPageHeaderView> _header;
    Ref<TeamTabGroupController> _tabControllerNoTeam;
    Ref<TeamTabGroupController> _tabControllerHasTeam;
    Ref<HideableCoinsCountView> _coins;
    std::vector<Ref<TeamDialogPageControllerBase>> _pages;
};

// Tells what a team is good for.
class TeamsTutorialDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static TeamsTutorialDialogController& Build(Node& parent);
    void Construct(FirestoreTeamsController& teams, AppAnalytics& analytics);

    void OnSetup() override;

private:
    FirestoreTeamsController* _teams = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<Image> _generalHelpImage;
};
