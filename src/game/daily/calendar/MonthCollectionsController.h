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
    using Super = NavBarFrameContent;

    static MonthCollectionsController& Build(Node& page, const NavBarTab& tab);
    void Construct(
        DialogsManager& dialogs, UnLockerController& unLockers, RuvuvovodNotificationProvider& badge,
        AppAnalytics& analytics);

    void OnNavBarActivate() override;

private:
    void AddHeader(Node& parent);
    void OnTutorialClick();
    void OnBackClick();

    DialogsManager* _dialogs = nullptr;
    UnLockerController* _unLockers = nullptr;
    RuvuvovodNotificationProvider* _badge = nullptr;
    AppAnalytics* _analytics = nullptr;
};
