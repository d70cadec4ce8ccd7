#include "game/aquarium/screen/AquariumScreenController.h"

#include "engine/nodes/Node.h"
#include "game/advertising/AdsController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/screen/AquariumScreenContent.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/play/GameLevelController.h"
#include "game/screens/navigation/NavBarTabs.h"
#include "game/screens/router/GameRouterController.h"
#include "game/screens/RouterElementType.h"

AquariumScreenController& AquariumScreenController::Build(Node& page, const NavBarTab& tab)
{
    auto& screen = page.AddNode("AquariumsScreen").Add<AquariumScreenController>();
    AddAquariumScreenContent(
        screen.Pane(),
        {.OnBack = {&screen, &NavBarFrameContent::OnHome}, .OnPlay = {&screen, &AquariumScreenController::StartLevel}});
    screen.SetLockable(tab);
    return screen;
}

void AquariumScreenController::OnNavBarActivate()
{
    _unLockers->UpdateLockers(UnLockerUpdateEvent::OnAquariumEnabled);
    // Players who have only seen the lock still have to be led here once it opens.
    if (!IsLocked())
        _settings->MarkScreenShown();
    _ads->Banner().Hide();
    _analytics->TrackAquariumScreen();
}

void AquariumScreenController::StartLevel()
{
    _router->SwitchView(RouterElementType::GameLevel, {_game.Get(), &GameLevelController::StartMainGame});
}
