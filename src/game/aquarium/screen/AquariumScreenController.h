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
    using Super = NavBarFrameContent;

    static AquariumScreenController& Build(Node& page, const NavBarTab& tab);
    void Construct(
        AquariumPlayerSettings& settings, UnLockerController& unLockers, AdsController& ads,
        GameRouterController& router, GameLevelController& game, AppAnalytics& analytics);

    void OnNavBarActivate() override;

private:
    void StartLevel();

    AquariumPlayerSettings* _settings = nullptr;
    UnLockerController* _unLockers = nullptr;
    AdsController* _ads = nullptr;
    GameRouterController* _router = nullptr;
    GameLevelController* _game = nullptr;
    AppAnalytics* _analytics = nullptr;
};
