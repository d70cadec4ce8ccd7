#pragma once

#include "game/screens/navigation/NavBarFrameContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AppAnalytics;
class DailySessionCounterService;
class DialogsQueueController;
class DialogsManager;
class GameLevelController;
class GameRouterController;
class GlobalEventManager;
class Label;
class LaunchBook;
class LocalizationUtils;
class MainMenuDialogs;
class NavBarController;
class PlayerSettings;
class RewardedAdAvailableEventService;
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
    using Super = NavBarFrameContent;

    static MainMenuController& Build(Node& page);
    void Construct(
        PlayerSettings& player, AppAnalytics& analytics, GlobalEventManager& events, LocalizationUtils& texts,
        LaunchBook& launches, GameRouterController& router, GameLevelController& game, DialogsManager& dialogs,
        UnLockerController& unLockers, TutorialsController& tutorials, MenuEventButtons& eventButtons,
        DialogsQueueController& dialogsQueue, MainMenuDialogs& greetings, RewardedAdAvailableEventService& videos,
        DailySessionCounterService& sessions, const NavBarController& navBar);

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
    void ShowNews();
    Task<> OnDateChanged(int days);
    void OnDialogsShown(DialogsPlacement placement);

    PlayerSettings* _player = nullptr;
    AppAnalytics* _analytics = nullptr;
    LaunchBook* _launches = nullptr;
    GameRouterController* _router = nullptr;
    GameLevelController* _game = nullptr;
    DialogsManager* _dialogs = nullptr;
    UnLockerController* _unLockers = nullptr;
    TutorialsController* _tutorials = nullptr;
    MenuEventButtons* _eventButtons = nullptr;
    DialogsQueueController* _dialogsQueue = nullptr;
    MainMenuDialogs* _greetings = nullptr;
    RewardedAdAvailableEventService* _videos = nullptr;
    const NavBarController* _navBar = nullptr;

    Ref<Label> _levelTitle;
    Ref<Label> _packTitle;
};
