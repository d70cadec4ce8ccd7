#pragma once

#include "base/geometry/Color.h"
#include "base/objects/Object.h"

#include <string>
#include <vector>

struct PackConfig
{
    int LevelsCount = 0;
    std::string IconSprite;
    Color Tint;
};

// A level by its number and by its place in its pack; all count from 0.
struct LevelId
{
    int PackId = 0;
    int LevelInPackId = 0;
    int TotalLevelId = 0;

    bool operator==(const LevelId&) const = default;
};

// The packs of main levels. The last one is endless: all further levels belong to it.
class PacksConfig : public Object
{
public:
    // The packs of the game.
    PacksConfig();
    explicit PacksConfig(std::vector<PackConfig> packs);

    // The key of the pack's name in the language files.
    static std::string PackTitle(int packId) { return "Pack" + std::to_string(packId) + ".Title"; }

    int PacksCount() const { return int(Packs.size()); }
    // The number of levels in all packs.
    int TotalScore() const;

    LevelId ScoreToLevelInfo(int totalLevelId) const;
    LevelId LevelInfoToScore(int packId, int levelInPackId) const;
    // Whether the level comes after the last level of the last pack.
    bool IsLevelOverCap(int totalLevelId) const { return totalLevelId >= TotalScore(); }

    const std::vector<PackConfig> Packs;
    const Color LockPackColor;
    // After the last level, play repeats from the first level of this pack, counted from 1.
    const int InfinityModePackCount = 7;
};
