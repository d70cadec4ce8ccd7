#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class AppAnalytics;
class DialogsManager;
class InternetConnectionInfoService;
class LeaderboardPlayerSettings;
class MenuColumns;
class NavBarController;
class SoftLaunchController;

// Leads from the cove to the leaderboard, and has a badge until the player has been there.
class LeaderboardMainScreenButtonController : public Component, public ILockableElement
{
public:
    static void AddTo(MenuColumns& columns);
    void Construct();

    void Unlock() override { SetUnlocked(true); }
    void ShowLocked(int) override { SetUnlocked(false); }
    void LockBack(int) override { SetUnlocked(false); }
    void OnUpdate(float seconds) override;

private:
    void SetUnlocked(bool isUnlocked);
    void OnClick();

    Ref<Node> _notification;
    bool _isUnlocked = false;
    Service<DialogsManager> _dialogsManager;
    Service<SoftLaunchController> _softLaunchController;
    Service<InternetConnectionInfoService> _internetConnectionInfoService;
    Service<NavBarController> _navBar;
    Service<LeaderboardPlayerSettings> _settings;
    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;
};
