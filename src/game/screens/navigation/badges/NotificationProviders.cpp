#include "game/screens/navigation/badges/NotificationProviders.h"

#include "base/text/Numbers.h"
#include "game/levels/unlocking/GameElements.h"

void AquariumNotificationProvider::AddNotification(const std::string&, const std::string& value)
{
    const int count = TryParseInt(value).value_or(0);
    SetCount(_elements.IsOpen(UnLockElementType::Aquarium) && count != 0 ? count : None);
}

void AquariumNotificationProvider::SetCount(int count)
{
    _count = count;
    OnChanged(count);
}
