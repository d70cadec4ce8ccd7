#pragma once

#include "base/tasks/Task.h"
#include "game/screens/navigation/NavBarFrameContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AppAnalytics;
class BlackScreen;
class DailySessionCounterService;
class DialogsQueueController;
class DialogsManager;
class GameLevelController;
class GameRouterController;
class Label;
class LaunchCounter;
class MainMenuDialogs;
class NavBarController;
class PlayerSettings;
class RewardedAdAvailableEventService;
class ScreenRefresher;
class MenuEventButtons;
class TutorialsController;
class UnLockerController;
enum class DialogsPlacement : int;

// The page of the cove: shows the level that comes next and starts it. A new player is sent straight into the first
// level.
class MainMenuController : public NavBarFrameContent,
                           public INavBarStartListener,
                           public INavBarActivateListener,
                           public INavBarResetListener
{
public:
    static MainMenuController& Build(Node& page);
    void Construct(DailySessionCounterService& sessions);

    void OnCreate() override;
    void OnEnable() override;
    void OnNavBarStart() override;
    void OnNavBarActivate() override;
    void OnNavBarReset() override;

    void OnPlayClick() { StartLevel(true); }
    void OnSettingsClick();

private:
    void StartLevel(bool isAnimated);
    void UpdatePackProgressView();
    // First the dialogs that are due, then the tutorials.
    void ShowDueDialogs();
    Task<> OnDateChanged(int days);
    void OnDialogsShown(DialogsPlacement placement);

    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;
    Service<LaunchCounter> _launches;
    Service<GameRouterController> _router;
    Service<ScreenRefresher> _screenRefresher;
    Service<GameLevelController> _game;
    Service<DialogsManager> _dialogs;
    Service<UnLockerController> _unLockers;
    Service<TutorialsController> _tutorials;
    Service<MenuEventButtons> _eventButtons;
    Service<DialogsQueueController> _dialogsQueue;
    Service<MainMenuDialogs> _menuDialogs;
    Service<RewardedAdAvailableEventService> _videos;
    Service<const NavBarController> _navBar;
    Service<const BlackScreen> _blackScreen;

    bool _areTutorialsPostponed = false;
    Ref<Label> _levelTitle;
    Ref<Label> _packTitle;
};
