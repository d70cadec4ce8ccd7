#pragma once

#include "base/objects/Object.h"

class AquariumPlayerSettings;
class AquariumsMetaInfo;
class CollectionsPlayerSettings;
class DailyLevelPlayerSettings;
class PlayerProgressSettings;
class PlayerSettings;
class WhirpoolCollectionRemoteConfig;

// The statistics that the player's profile shows.
class PlayerStatistics : public Object
{
public:
    PlayerStatistics(
        PlayerSettings& player, PlayerProgressSettings& progress, DailyLevelPlayerSettings& dailyLevels,
        AquariumPlayerSettings& aquariums, const AquariumsMetaInfo& aquariumsInfo,
        const CollectionsPlayerSettings& collections, const WhirpoolCollectionRemoteConfig& collectionsConfig);

    // Main and daily levels.
    int LevelsPassed() const;
    int PacksCompleted() const;
    int RatingScore() const;
    int WordsFound() const;
    int BonusWordsFound() const;
    int DailyLevelsPassed() const;
    int RuvuvovodStarsCollected() const;
    // How many days of this week the game was played, today included.
    int DaysInWeekPlayed() const;
    int FishCollected() const;
    int AquariumsCompleted() const;
    int AquariumsCount() const;
    // The collections of which the player has every item.
    int CollectionsCompleted() const;
    int CollectionsCount() const;

private:
    PlayerSettings& _player;
    PlayerProgressSettings& _progress;
    DailyLevelPlayerSettings& _dailyLevels;
    AquariumPlayerSettings& _aquariums;
    const AquariumsMetaInfo& _aquariumsInfo;
    const CollectionsPlayerSettings& _collections;
    const WhirpoolCollectionRemoteConfig& _collectionsConfig;
};
