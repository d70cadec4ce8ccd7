#pragma once

#include "game/levels/selection/ILevelResolveContext.h"

class AdvertiseMetrics;
class AnalyticsPlayerSettings;
class CommonLevelsDatabase;
class DayMetrics;
class InventoryPlayerSettings;
class LevelMetrics;
class PacksConfig;
class PlayerSettings;
class SessionMetrics;
class TextResources;

// What scripts may know about the player.
class PlayerDimensions : public Object
{
public:
    PlayerDimensions(
        PlayerSettings& player, const PacksConfig& packs, CommonLevelsDatabase& levels,
        const AnalyticsPlayerSettings& analytics, const InventoryPlayerSettings& inventory, SessionMetrics& sessions,
        DayMetrics& days, LevelMetrics& playedLevels, AdvertiseMetrics& advertisements, const TextResources& texts);

    // Coins, helpers and spins.
    void AddInventory(Dimensions& values) const;
    // Progress in the main levels, and statistics about playing, purchases and advertisements.
    void AddMainProgress(Dimensions& values) const;

private:
    PlayerSettings& _player;
    const PacksConfig& _packs;
    CommonLevelsDatabase& _levels;
    const AnalyticsPlayerSettings& _analytics;
    const InventoryPlayerSettings& _inventory;
    SessionMetrics& _sessions;
    DayMetrics& _days;
    LevelMetrics& _playedLevels;
    AdvertiseMetrics& _advertisements;
    // The version of the levels that came with the game, in the language that was set at the start.
    int _levelMetaVersion = 0;
};

// Returns how many levels of the current language are numbered. Daily levels are not.
template <class Database>
int MaxLevelNumber(Database& database)
{
    int count = 0;
    for (const auto& [id, level] : database.GetMetadataAll())
        count += level.Number > 0;
    return count;
}
