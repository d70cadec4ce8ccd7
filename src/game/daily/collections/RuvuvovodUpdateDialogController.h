#pragma once

#include "game/analytics/RuvuvovodOpenPlace.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class DailyLevelController;
class MyDtTime;
class NavBarController;

// Tells that a new month has brought new chests, and offers today's level.
class RuvuvovodUpdateDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static RuvuvovodUpdateDialogController& Build(Node& parent);
    // Without the main scene, as in tests of the queues, it starts no level.
    void Construct(
        DailyLevelController* dailyLevel, NavBarController* navBar, AppAnalytics& analytics, const MyDtTime& time);

    void SetupDialog(RuvuvovodOpenPlace place);

private:
    void OnPlayButtonClick();

    DailyLevelController* _dailyLevel = nullptr;
    NavBarController* _navBar = nullptr;
    AppAnalytics* _analytics = nullptr;
    const MyDtTime* _time = nullptr;
};
