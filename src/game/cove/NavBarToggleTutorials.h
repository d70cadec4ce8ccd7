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

    // Players who know the tournament from playing in another language need no tip.
    bool IsTutorialShown(UnLockElementType element, PlayerSettings& player) const override;
    bool ShowTutorial(const Callback<bool>& onConfirm) override;

private:
    Service<PlayerSettings> _player;
    Service<TournamentPlayerSettings> _tournament;
    Service<AppAnalytics> _analytics;
};

// Opens a dialog about the dive first. Until the player taps the dive's tab, no other tab responds.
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
