#include "game/cove/MainMenuScreen.h"

#include "base/container/Container.h"
#include "game/aquarium/AquariumItemsCountUpdater.h"
#include "game/aquarium/screen/AquariumScreenController.h"
#include "game/cove/LaunchCounter.h"
#include "game/cove/MainMenuController.h"
#include "game/cove/NavBarToggleTutorials.h"
#include "game/daily/calendar/MonthCollectionsController.h"
#include "game/daily/DailyTab.h"
#include "game/dive/DepthSecretsScreenRoutingController.h"
#include "game/dive/energy/DiveTimerProvider.h"
#include "game/screens/MenuColumns.h"
#include "game/screens/navigation/badges/NotificationProviders.h"
#include "game/screens/navigation/badges/TimerProviders.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/screens/router/RouterView.h"
#include "game/tournament/leaderboard/LeaderboardNavBarFrameContent.h"
#include "game/tournament/page/TournamentNavBarFrameContent.h"

namespace
{
void BindTabs(Container& scene)
{
    scene.Bind<NavBarPlayerSettings>();
    scene.Bind<TournamentNotificationProvider, INavBarToggleNotificationProvider>();
    scene.Bind<AquariumNotificationProvider, INavBarToggleNotificationProvider>();
    scene.Bind<MainNotificationProvider, INavBarToggleNotificationProvider>();
    scene.Bind<RuvuvovodNotificationProvider, INavBarToggleNotificationProvider>();
    scene.Bind<DiveNotificationProvider, INavBarToggleNotificationProvider>();
    scene.Bind<TournamentTimerProvider, INavBarToggleTimerProvider>();
    scene.Bind<AquariumTimerProvider, INavBarToggleTimerProvider>();
    scene.Bind<MainTimerProvider, INavBarToggleTimerProvider>();
    scene.Bind<RuvuvovodTimerProvider, INavBarToggleTimerProvider>();
    scene.Bind<DiveTimerProvider, INavBarToggleTimerProvider>();
}
}

RouterView& InstallMainMenu(Container& scene, Node& root)
{
    scene.Bind<LaunchCounter>();
    BindTabs(scene);
    Node& screen = root.AddNode("MainMenuScreen");
    NavBarController& navBar = NavBarController::Build(screen);
    scene.BindInstance(navBar);
    AddTabTutorials(navBar);
    for (const NavBarTab& tab : NavBarTabs)
        if (tab.Type == NavBarMenuElementType::Main)
        {
            MainMenuController& menu = MainMenuController::Build(navBar.Page(tab.Type));
            menu.GetNode().Add<AquariumItemsCountUpdater>();
            scene.BindInstance(menu);
            scene.BindInstance(MenuColumns::Build(menu.GetNode()));
        }
        else if (tab.Type == NavBarMenuElementType::Ruvuvovod)
            MonthCollectionsController::Build(navBar.Page(tab.Type), tab);
        else if (tab.Type == NavBarMenuElementType::Dive)
            DepthSecretsScreenRoutingController::Build(navBar.Page(tab.Type), tab);
        else if (tab.Type == NavBarMenuElementType::Aquariums)
            AquariumScreenController::Build(navBar.Page(tab.Type), tab);
        else if (tab.Type == NavBarMenuElementType::Tournament)
            TournamentNavBarFrameContent::Build(navBar.Page(tab.Type), tab);
        else
            LeaderboardNavBarFrameContent::Build(navBar.Page(tab.Type), tab);
    return RouterView::AddTo(screen, RouterElementType::MainMenu);
}
