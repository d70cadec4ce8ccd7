#pragma once

#include "base/objects/Object.h"

class AquariumPlayerSettings;
class AquariumsMetaInfo;
class DailyLevelPlayerSettings;
class PlayerProgressSettings;
class PlayerSettings;

// The figures of the player's profile that are counted together.
class PlayerProgressFigures : public Object
{
public:
    PlayerProgressFigures(
        PlayerSettings& player, PlayerProgressSettings& progress, DailyLevelPlayerSettings& dailyLevels,
        AquariumPlayerSettings& aquariums, const AquariumsMetaInfo& aquariumsInfo);

    // Main and daily levels.
    int LevelsPassed() const;
    int PacksCompleted() const;
    // How many days of this week the game was played, today included.
    int DaysInWeekPlayed() const;
    int FishCollected() const;
    int AquariumsCompleted() const;

private:
    PlayerSettings& _player;
    PlayerProgressSettings& _progress;
    DailyLevelPlayerSettings& _dailyLevels;
    AquariumPlayerSettings& _aquariums;
    const AquariumsMetaInfo& _aquariumsInfo;
};
