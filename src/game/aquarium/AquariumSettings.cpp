#include "game/aquarium/AquariumSettings.h"

#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"

#include <algorithm>

AquariumSettings::AquariumSettings(
    AquariumPlayerSettings& aquariums, const PlayerSettings& player, GlobalEventManager& events,
    AppAnalytics& analytics)
    : _aquariums(aquariums),
      _player(player)
{
    aquariums.UpdateItemsQueue();
    aquariums.OnShellsCountChanged.Add(&analytics, &AppAnalytics::TrackAquariumShellsCount);
    events.OnPlayerSettingsRestored.Add(this, &AquariumSettings::Refresh);
    events.OnLocaleChanged.Add(this, &AquariumSettings::Refresh);
}

void AquariumSettings::Refresh()
{
    _aquariums.UpdateItemsQueue();
    _aquariums.UpdateAquariumAvailableItemsCount();
}

bool AquariumSettings::IsAquariumAvailable() const
{
    return _aquariums.IsAquariumTutorialShown;
}

int AquariumSettings::OldPlayerBonusShellsCount() const
{
    return std::min<int>(MaxOldPlayerBonusShellsCount, _player.TotalLevelId);
}

bool AquariumSettings::IsAquariumMigrateAvailable() const
{
    return IsAquariumAvailable() && _aquariums.ShellsCount == 0 && OldPlayerBonusShellsCount() >= 1 &&
           !_aquariums.HasAquariumItems();
}
