#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "game/tutorials/ShowTutorialEventType.h"
#include "kit/texts/Phrase.h"

class Label;
class NavBarToggleController;
class TournamentController;
struct TournamentServices;
class TutorialsController;

// A bubble over the tournament's tab: the week has ended, or the player has lost places. Each at most twice a day.
class TournamentToggleNotificationController : public Component, public INavBarResetListener
{
public:
    // It listens on the page and shows on the tab.
    static void AddTo(NavBarToggleController& toggle);
    void Construct(TutorialsController& tutorials);

    void OnNavBarReset() override { HideNotification(); }
    void OnDisable() override { HideNotification(); }

private:
    void OnTutorialsQueueComplete(ShowTutorialEventType type);
    void TryShowNotification();
    void ShowFinishedNotification();
    void ShowPlaceNotification(int place);
    void AnimateShowNotification(Phrase text);
    void HideNotification();

    Ref<Node> _notification;
    Ref<Label> _notificationText;
    Tween _showing;
    Service<TournamentController> _tournamentController;
    Service<TournamentServices> _services;
    SeenPlace _lastSeen;
    bool _isFirstShow = true;
    // The menu stands, and the room has not been looked at since.
    bool _isDue = false;
};
