#include "game/screens/navigation/badges/NotificationProviders.h"

#include "base/text/Numbers.h"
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
