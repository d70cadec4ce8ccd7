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

// The packs in which the main levels lie. The last one has no end: all further levels belong to it.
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
    // Whether the level lies behind the last one of the last pack.
    bool IsLevelOverCap(int totalLevelId) const { return totalLevelId >= TotalScore(); }

    const std::vector<PackConfig> Packs;
    const Color LockPackColor;
    // Endless play goes round from the first level of the pack before this one.
    const int InfinityModePackCount = 7;
};
