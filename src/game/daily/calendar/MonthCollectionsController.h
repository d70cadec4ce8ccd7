#pragma once

#include "game/screens/navigation/NavBarFrameContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AppAnalytics;
class DialogsManager;
class RuvuvovodNotificationProvider;
class UnLockerController;
struct NavBarTab;

// The calendar's page of the main menu. Its services live in a container of its own.
class MonthCollectionsController : public NavBarFrameContent, public INavBarActivateListener
{
public:
    static MonthCollectionsController& Build(Node& page, const NavBarTab& tab);

    void OnNavBarActivate() override;

private:
    void AddHeader(Node& parent);
    void OnTutorialClick();
    void OnBackClick();

    Service<DialogsManager> _dialogs;
    Service<UnLockerController> _unLockers;
    Service<RuvuvovodNotificationProvider> _badge;
    Service<AppAnalytics> _analytics;
};
