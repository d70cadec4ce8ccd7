#pragma once

#include "game/analytics/RuvuvovodOpenPlace.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class DailyLevelController;
class MyDtTime;
class NavBarController;

// Tells the player that a new month has brought new chests, and offers today's level.
class RuvuvovodUpdateDialogController : public BaseDialogController
{
public:
    static RuvuvovodUpdateDialogController& Build(Node& parent);

    void SetupDialog(RuvuvovodOpenPlace place);

private:
    void OnPlayButtonClick();

    // Both are missing in tests without the main scene. The dialog starts no level then.
    OptionalService<DailyLevelController> _dailyLevel;
    OptionalService<NavBarController> _navBar;
    Service<AppAnalytics> _analytics;
    Service<const MyDtTime> _time;
};
