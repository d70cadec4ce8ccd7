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
    void Construct(
        DialogsManager& dialogs, SoftLaunchController& gates, InternetConnectionInfoService& connection,
        NavBarController& navBar, LeaderboardPlayerSettings& settings, PlayerSettings& player, AppAnalytics& analytics);

    void Unlock() override { SetUnlocked(true); }
    void ShowLocked(int) override { SetUnlocked(false); }
    void LockBack(int) override { SetUnlocked(false); }
    void OnUpdate(float seconds) override;

private:
    void SetUnlocked(bool isUnlocked);
    void OnClick();

    Ref<Node> _notification;
    bool _isUnlocked = false;
    DialogsManager* _dialogsManager = nullptr;
    SoftLaunchController* _softLaunchController = nullptr;
    InternetConnectionInfoService* _internetConnectionInfoService = nullptr;
    NavBarController* _navBar = nullptr;
    LeaderboardPlayerSettings* _settings = nullptr;
    PlayerSettings* _player = nullptr;
    AppAnalytics* _analytics = nullptr;
};
