#pragma once

#include "game/daily/DailyLevelController.h"
#include "game/screens/navigation/badges/NavBarToggleNotificationBase.h"
#include "game/screens/navigation/badges/TimerProviders.h"

class NavBarController;

// Says that the next daily level can be played.
class RuvuvovodNotificationProvider : public NavBarToggleNotificationBase
{
public:
    // The calendar takes it away when it is looked at.
    static constexpr const char* DailyTimerEndKey = "daily_timer_end";

    RuvuvovodNotificationProvider(
        NavBarPlayerSettings& settings, const NavBarController& navBar, DailyLevelController& dailyLevel);

private:
    void OnDailyTimerEnd();

    const NavBarController& _navBar;
};

// To the next daily level.
class RuvuvovodTimerProvider : public Object, public INavBarToggleTimerProvider
{
public:
    explicit RuvuvovodTimerProvider(DailyLevelController& dailyLevel) : _dailyLevel(dailyLevel) {}

    NavBarMenuElementType Type() const override { return NavBarMenuElementType::Ruvuvovod; }
    ITimerController* TimerController() const override { return &_dailyLevel; }

private:
    DailyLevelController& _dailyLevel;
};
