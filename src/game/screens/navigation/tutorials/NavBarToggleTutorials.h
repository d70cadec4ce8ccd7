#pragma once

#include "game/screens/navigation/tutorials/NavBarToggleTutorialActivator.h"

class AppAnalytics;
class DialogsManager;
class NavBarController;
class PlayerSettings;
class TournamentPlayerSettings;

class NavBarTournamentToggleTutorialActivator : public NavBarToggleTutorialActivator
{
public:
    using NavBarToggleTutorialActivator::NavBarToggleTutorialActivator;
    void Construct(PlayerSettings& player, TournamentPlayerSettings& tournament, AppAnalytics& analytics)
    {
        _player = &player;
        _tournament = &tournament;
        _analytics = &analytics;
    }

    // Not for players who know the tournament from another language.
    bool ShowTutorial(const Callback<bool>& onConfirm) override;

private:
    PlayerSettings* _player = nullptr;
    TournamentPlayerSettings* _tournament = nullptr;
    AppAnalytics* _analytics = nullptr;
};

// First a dialog tells of the dive. Until the player has tapped on the tab, no other one answers.
class NavBarDiveToggleTutorialActivator : public NavBarToggleTutorialActivator
{
public:
    using NavBarToggleTutorialActivator::NavBarToggleTutorialActivator;
    void Construct(NavBarController& navBar, DialogsManager& dialogs)
    {
        _navBar = &navBar;
        _dialogs = &dialogs;
    }

    bool ShowTutorial(const Callback<bool>& onConfirm) override;
    void OnConfirmTutorial() override;

private:
    NavBarController* _navBar = nullptr;
    DialogsManager* _dialogs = nullptr;
};
