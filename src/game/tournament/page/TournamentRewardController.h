#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "game/tournament/LeagueChangeType.h"

class AppAnalytics;
class InputController;
class PlayerSettings;
class RewardChestMechanicController;
class TournamentController;
class TournamentLeagueInfoController;
class TournamentRosterController;

// The button with which the player takes the prize of a finished week.
class TournamentRewardController : public Component, public INavBarActivateListener, public INavBarHideListener
{
public:
    // Includes the space around the button.
    static constexpr float Height = 200;

    static TournamentRewardController& Build(
        Node& column, float bottom, TournamentRosterController& roster, TournamentLeagueInfoController& leagues);

    void SetVisible(bool isVisible);
    // Called when the prize has landed on the reward screen, whatever has become of the week by then.
    void SetRewardCompleteCallback(Callback<> callback) { _rewardCompleteCallback = std::move(callback); }
    // Also stops the animation that leads to the prize. The prize can then still be collected.
    void OnReset();

    void OnNavBarActivate() override { AnimateShowButton(); }
    void OnNavBarHide() override { HideButton(); }

private:
    bool CanShowReward() const;
    void OnContinueClick();
    void DeliverPrize();
    void SendAnalytics(LeagueChangeType changeType, int nextLeagueSin) const;
    void AnimateShowButton();
    void HideButton();

    Ref<TournamentRosterController> _rosterController;
    Ref<TournamentLeagueInfoController> _leagues;
    Callback<> _rewardCompleteCallback;
    Tween _continueSequence;
    Tween _growing;

    Service<TournamentController> _tournamentController;
    Service<RewardChestMechanicController> _rewardChestMechanicController;
    Service<InputController> _input;
    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;
};
