#include "game/events/machine/schedule/InstallDateProviders.h"

#include "kit/player/PlayerSettings.h"

DateTime RuntimeInstallDateProvider::InstallDate() const
{
    return _player.InstallDateTime();
}
