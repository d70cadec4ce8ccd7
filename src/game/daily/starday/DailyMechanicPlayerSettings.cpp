#include "game/daily/starday/DailyMechanicPlayerSettings.h"

#include "kit/player/PlayerSettings.h"

Saved<bool> DailyMechanicPlayerSettings::IsGameTutorialShown(DailyMechanicType type)
{
    return _player->IsGameElementTutorialShown(EnumName(DailyMechanicTypeAdapter::Convert(type)));
}
