#include "game/daily/DailyTab.h"

#include "game/screens/navigation/NavBarController.h"

RuvuvovodNotificationProvider::RuvuvovodNotificationProvider(
    NavBarPlayerSettings& settings, const NavBarController& navBar, DailyLevelController& dailyLevel)
    : NavBarToggleNotificationBase(NavBarMenuElementType::Ruvuvovod, settings),
      _navBar(navBar)
{
    dailyLevel.OnTimerEnd.Add(this, &RuvuvovodNotificationProvider::OnDailyTimerEnd);
}

void RuvuvovodNotificationProvider::OnDailyTimerEnd()
{
    if (!_navBar.IsCurrentActiveFrameEqualsTo(NavBarMenuElementType::Ruvuvovod))
        AddNotification(DailyTimerEndKey, "Daily level available");
}
