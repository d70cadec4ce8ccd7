#pragma once

#include "engine/nodes/Component.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class Counter;
class DialogsManager;
class GlobalEventManager;
class NavBarController;
class PlayerProgressSettings;
class PlayerSettings;
class SoftLaunchController;

// The player's trophies on a counter. A tap explains them; on the cove later ones lead to the leaderboard.
class RatingView : public Component
{
public:
    static RatingView& AddTo(Counter& counter, bool isOnNavBar);

    explicit RatingView(bool isOnNavBar) : _isOnNavBar(isOnNavBar) {}
    void Construct(
        PlayerSettings& player, PlayerProgressSettings& progress, DialogsManager& dialogs, SoftLaunchController& gates,
        NavBarController& navBar, GlobalEventManager& events);

    // Without a count, the stored one.
    void UpdateText(std::optional<int> count = {});

    void OnCreate() override { UpdateText(); }
    void OnUpdate(float seconds) override;

private:
    void OnClick();

    const bool _isOnNavBar;
    Ref<Node> _infoBadge;
    PlayerSettings* _player = nullptr;
    PlayerProgressSettings* _progress = nullptr;
    DialogsManager* _dialogs = nullptr;
    SoftLaunchController* _gates = nullptr;
    NavBarController* _navBar = nullptr;
};

// Keeps the rating on the cove up to date.
class MenuRatingController : public Component, public INavBarSetupListener, public INavBarActivateListener
{
public:
    void OnNavBarSetup() override { OnNavBarActivate(); }
    void OnNavBarActivate() override { Find<RatingView>()->UpdateText(); }
};
