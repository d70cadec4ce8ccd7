#pragma once

#include "game/screens/navigation/NavBarFrameContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AdsController;
class AppAnalytics;
class AquariumPlayerSettings;
class GameLevelController;
class GameRouterController;
class Node;
class UnLockerController;
struct NavBarTab;

// The aquarium as a page of the main menu.
class AquariumScreenController : public NavBarFrameContent, public INavBarActivateListener
{
public:
    static AquariumScreenController& Build(Node& page, const NavBarTab& tab);

    void OnNavBarActivate() override;

private:
    void StartLevel();

    Service<AquariumPlayerSettings> _settings;
    Service<UnLockerController> _unLockers;
    Service<AdsController> _ads;
    Service<GameRouterController> _router;
    Service<GameLevelController> _game;
    Service<AppAnalytics> _analytics;
};
