#pragma once

#include "game/screens/navigation/tutorials/NavBarToggleTutorialActivator.h"

class AppAnalytics;
class DialogsManager;
class NavBarController;
class PlayerSettings;
class TournamentPlayerSettings;

// Adds the tutorials of the tournament and the dive to their tabs.
void AddTabTutorials(const NavBarController& navBar);

class NavBarTournamentToggleTutorialActivator : public NavBarToggleTutorialActivator
{
public:
    using NavBarToggleTutorialActivator::NavBarToggleTutorialActivator;

    // Whoever knows the tournament from another language needs no tip.
    bool IsTutorialShown(UnLockElementType element, PlayerSettings& player) const override;
    bool ShowTutorial(const Callback<bool>& onConfirm) override;

private:
    Service<PlayerSettings> _player;
    Service<TournamentPlayerSettings> _tournament;
    Service<AppAnalytics> _analytics;
};

// First a dialog tells of the dive. Until the player has tapped on the tab, no other one answers.
class NavBarDiveToggleTutorialActivator : public NavBarToggleTutorialActivator
{
public:
    using NavBarToggleTutorialActivator::NavBarToggleTutorialActivator;

    bool ShowTutorial(const Callback<bool>& onConfirm) override;
    void ResetTutorial() override;

private:
    Service<NavBarController> _navBar;
    Service<DialogsManager> _dialogs;
};
