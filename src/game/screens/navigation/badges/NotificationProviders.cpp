#include "game/screens/navigation/badges/NotificationProviders.h"

#include "base/text/Numbers.h"
#include "game/daily/DailyLevelController.h"
#include "game/screens/navigation/NavBarController.h"
#include "kit/player/PlayerSettings.h"

void AquariumNotificationProvider::AddNotification(const std::string&, const std::string& value)
{
    const int count = TryParseInt(value).value_or(0);
    SetCount(_player.IsGameElementUnLock("Aquarium") && count != 0 ? count : None);
}

void AquariumNotificationProvider::SetCount(int count)
{
    _count = count;
    OnChanged(count);
}

RuvuvovodNotificationProvider::RuvuvovodNotificationProvider(
    NavBarPlayerSettings& settings, const NavBarController& navBar, DailyLevelController& dailyLevel)
    : NavBarToggleNotificationBase(NavBarMenuElementType::Ruvuvovod, settings),
      _navBar(navBar)
{
    dailyLevel.OnTimerEnd.Add(this, &RuvuvovodNotificationProvider::OnDailyTimerEnd);
}

void RuvuvovodNotificationProvider::OnDailyTimerEnd()
{
    if (!_navBar.IsCurrentActiveFrameEqualsTo(NavBarMenuElementType::Aquariums))
        AddNotification(DailyTimerEndKey, "Daily level available");
}
