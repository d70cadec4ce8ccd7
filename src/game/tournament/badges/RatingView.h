#pragma once

#include "engine/nodes/Component.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class Counter;
class DialogsManager;
class NavBarController;
class PlayerProgressSettings;
class SoftLaunchController;
class TournamentPlayerSettings;

// The counter of the player's trophies. The first tap explains them; in the cove, later taps lead to the leaderboard.
class RatingView : public Component
{
public:
    static RatingView& AddTo(Counter& counter, bool isOnNavBar);

    explicit RatingView(bool isOnNavBar) : _isOnNavBar(isOnNavBar) {}

    // Without a count, shows the saved one.
    void UpdateText(std::optional<int> count = {});

    void OnCreate() override { UpdateText(); }
    void OnUpdate(float seconds) override;

private:
    void OnClick();

    const bool _isOnNavBar;
    Ref<Node> _infoBadge;
    Service<TournamentPlayerSettings> _settings;
    Service<PlayerProgressSettings> _progress;
    Service<DialogsManager> _dialogs;
    Service<SoftLaunchController> _gates;
    Service<NavBarController> _navBar;
};

// Keeps the rating on the cove up to date.
class MenuRatingController : public Component, public INavBarSetupListener, public INavBarActivateListener
{
public:
    void OnNavBarSetup() override { OnNavBarActivate(); }
    void OnNavBarActivate() override { Find<RatingView>()->UpdateText(); }
};
