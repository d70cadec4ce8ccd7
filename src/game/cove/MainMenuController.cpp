#include "game/cove/MainMenuController.h"

#include "engine/frame/Wait.h"
#include "game/advertising/RewardedAdAvailableEventService.h"
#include "game/analytics/AppAnalytics.h"
#include "game/cove/LaunchCounter.h"
#include "game/cove/MainMenuDialogs.h"
#include "game/cove/MenuHeader.h"
#include "game/cove/packs/GameProgressArcView.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/contest/FakeContestButtons.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/play/GameLevelController.h"
#include "game/profile/settings/SettingsDialogController.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/screens/BlackScreen.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/screens/router/GameRouterController.h"
#include "game/screens/router/ScreenRefresher.h"
#include "game/screens/scenery/CoveView.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PacksConfig.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/controls/Buttons.h"

MainMenuController& MainMenuController::Build(Node& page)
{
    Node& node = page.AddNode("MainMenu");
    auto& menu = node.Add<MainMenuController>();
    Node& hill = AddCove(node, page);
    GameProgressArcView::Build(node, hill);

    menu._levelTitle = AddLabel(node, Place::Bottom({720, 80}, 544), Style::LevelTitle);
    menu._levelTitle->GetNode().SetName("LevelTitle");
    menu._packTitle = AddLabel(node, Place::Bottom({720, 52}, 496), Style::PackTitle, "", Colors::InkSoft);
    menu._packTitle->GetNode().SetName("PackTitle");
    Button& play = AddButton(
        node, Place::Bottom({560, 168}, 296), Coral, "Play.Title",
        {.Name = "PlayButton", .Picture = "glyphs/play", .PictureSize = 66, .Text = Style::MainButton});
    play.OnClick.Add(&menu, &MainMenuController::OnPlayClick);

    AddMenuHeader(node).OnClick.Add(&menu, &MainMenuController::OnSettingsClick);
    return menu;
}

void MainMenuController::Construct(DailySessionCounterService& sessions)
{
    sessions.OnDateChanged.Add(this, &MainMenuController::OnDateChanged);
}

void MainMenuController::OnCreate()
{
    _analytics->TrackCoinsCountEvent(_player->CoinsCount);
    _analytics->TrackPlayerLocalTime();
}

void MainMenuController::OnEnable()
{
    _eventButtons->OnSetup();
}

void MainMenuController::OnNavBarStart()
{
    if (_launches->CountLaunch())
    {
        StartLevel(false);
        _launches->WelcomeNewPlayer();
    }
    UpdatePackProgressView();
    _videos->Start();
}

void MainMenuController::OnNavBarActivate()
{
    _eventButtons->FindButton<FakeContestMainScreenButtonView>()->SetCanUpdatePlace(true);
    UpdatePackProgressView();
    _unLockers->UpdateLockers(UnLockerUpdateEvent::OnMainMenuEnable);
    ShowDueDialogs();
}

void MainMenuController::ShowDueDialogs()
{
    if (_screenRefresher->IsPending())
        return;
    _areTutorialsPostponed = _screenRefresher->ConsumeRefreshFlag();
    _dialogsQueue->OnDialogsShown.Remove(this, &MainMenuController::OnDialogsShown);
    _dialogsQueue->OnDialogsShown.Add(this, &MainMenuController::OnDialogsShown);
    _menuDialogs->InitMainMenuDialogs();
}

// When a new day begins in the cove, its dialogs open right away. Otherwise, a player who goes on to a level and closes
// the game there would miss the day's gift and lose their streak.
Task<> MainMenuController::OnDateChanged(int days)
{
    // By the next frame, all other listeners have heard of the new day.
    co_await Wait::NextFrame();
    if (days > 0 && _router->CurrentRouterElement() == RouterElementType::MainMenu &&
        _navBar->IsCurrentActiveFrameEqualsTo(NavBarMenuElementType::Main))
        ShowDueDialogs();
}

void MainMenuController::OnDialogsShown(DialogsPlacement placement)
{
    // The dialogs of a new day may have opened over a tip, which the player has to finish before the next one appears.
    if (placement != DialogsPlacement::MainMenu || _blackScreen->IsShown())
        return;
    if (_areTutorialsPostponed || !_tutorials->HasAnyTutorial(ShowTutorialEventType::OnMainMenuEnable))
        return _tutorials->OnTutorialsQueueCompleteEvent(ShowTutorialEventType::OnMainMenuEnable);
    _tutorials->MarkDeactivateTutorials(ShowTutorialEventType::OnMainMenuEnable);
    _tutorials->ShowTutorial(ShowTutorialEventType::OnMainMenuEnable, false);
}

void MainMenuController::OnNavBarReset()
{
    _eventButtons->OnReset();
}

void MainMenuController::UpdatePackProgressView()
{
    SetText(*_levelTitle, {"Level.Title", _player->TotalLevelId + 1});
    SetText(*_packTitle, Phrase::Key(PacksConfig::PackTitle(_player->PackId())));
}

void MainMenuController::StartLevel(bool isAnimated)
{
    _router->SwitchView(
        RouterElementType::GameLevel, {_game.Get(), &GameLevelController::StartMainGame}, {}, isAnimated);
}

void MainMenuController::OnSettingsClick()
{
    _dialogs->ShowDialog<SettingsDialogController>();
}
