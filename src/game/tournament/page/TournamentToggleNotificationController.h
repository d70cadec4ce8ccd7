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

// A bubble over the tournament's tab. It says that the week has ended or that the player has lost places, each at most
// twice a day.
class TournamentToggleNotificationController : public Component, public INavBarResetListener
{
public:
    // The component is on the tab's page, to hear its events; the bubble is on the tab itself.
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
    // True if the main menu has appeared and the room has not been checked since.
    bool _isDue = false;
};
