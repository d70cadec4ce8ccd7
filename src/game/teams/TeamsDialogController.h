#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class FirestoreTeamsController;
class HideableCoinsCountView;
class Image;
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

    void OnSetup() override;
    void OnReset() override;
    // The bar of the chat takes the place of the banner.
    bool IsStayBanner() const override { return false; }

protected:
    void OnDialogAnimationComplete() override;

private:
    void OnTeamStatusChanged(bool hasTeam);
    void ShowTabs(bool hasTeam);
    void ResetPages();
    void ShowTutorialDialog();
    void ShowKickWarningDialog();

    Service<FirestoreTeamsController> _teams;
    Service<TeamsPlayerSettings> _settings;
    Service<TeamNotices> _notices;
    Service<AppAnalytics> _analytics;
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

    void OnSetup() override;

private:
    Service<FirestoreTeamsController> _teams;
    Service<AppAnalytics> _analytics;
    Ref<Image> _generalHelpImage;
};
