#pragma once

#include "app/gamestate/IGameStateDataProvider.h"
#include "base/objects/Object.h"

class AnalyticsPlayerSettings;
class AquariumPlayerSettings;
class CalendarRewardPlayerSettings;
class CollectionsPlayerSettings;
class DepthSecretsPlayerSettings;
class InventoryPlayerSettings;
class PlayerProgressSettings;
class PlayerSettings;
class ProfilePlayerSettings;
class QuestsPlayerSettings;

// Reads the state of the player on this device.
class PrefsGameStateDataProvider : public Object, public IGameStateDataProvider
{
public:
    PrefsGameStateDataProvider(
        const PlayerSettings& player, const PlayerProgressSettings& progress, const AquariumPlayerSettings& aquariums,
        const InventoryPlayerSettings& inventory, const CollectionsPlayerSettings& collections,
        const CalendarRewardPlayerSettings& calendar, const AnalyticsPlayerSettings& analytics,
        const QuestsPlayerSettings& quests, const DepthSecretsPlayerSettings& dive,
        const ProfilePlayerSettings& profile);

    std::optional<std::string> TryGet(GameStatePart part) const override;
    std::optional<OrderedMap<std::string, int>> TryGetScores() const override;
    // Nothing when the player has no items.
    std::optional<std::string> TryGetAquariumState(char aquariumDelimiter, char itemsDelimiter) const override;

private:
    const PlayerSettings& _player;
    const PlayerProgressSettings& _progress;
    const AquariumPlayerSettings& _aquariums;
    const InventoryPlayerSettings& _inventory;
    const CollectionsPlayerSettings& _collections;
    const CalendarRewardPlayerSettings& _calendar;
    const AnalyticsPlayerSettings& _analytics;
    const QuestsPlayerSettings& _quests;
    const DepthSecretsPlayerSettings& _dive;
    const ProfilePlayerSettings& _profile;
};
