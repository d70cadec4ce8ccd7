#pragma once

#include "game/daily/DailyLevelController.h"
#include "game/screens/navigation/badges/NavBarToggleNotificationBase.h"
#include "game/screens/navigation/badges/TimerProviders.h"

class NavBarController;

// Puts a badge on the calendar's tab when the next daily level can be played.
class RuvuvovodNotificationProvider : public NavBarToggleNotificationBase
{
public:
    // The calendar removes this notification when it is opened.
    static constexpr const char* DailyTimerEndKey = "daily_timer_end";

    RuvuvovodNotificationProvider(
        NavBarPlayerSettings& settings, const NavBarController& navBar, DailyLevelController& dailyLevel);

private:
    void OnDailyTimerEnd();

    const NavBarController& _navBar;
};

// The countdown to the next daily level on the calendar's tab.
class RuvuvovodTimerProvider : public Object, public INavBarToggleTimerProvider
{
public:
    explicit RuvuvovodTimerProvider(DailyLevelController& dailyLevel) : _dailyLevel(dailyLevel) {}

    NavBarMenuElementType Type() const override { return NavBarMenuElementType::Ruvuvovod; }
    ITimerController* TimerController() const override { return &_dailyLevel; }

private:
    DailyLevelController& _dailyLevel;
};
