#include "kit/player/PacksConfig.h"

#include "kit/look/Colors.h"

#include <utility>

PacksConfig::PacksConfig()
    : PacksConfig({
          {10, "items/starfish", Colors::Coral},
          {20, "items/nautilus", Colors::SunDeep},
          {40, "items/compass", Colors::Ocean},
          {60, "items/wave", Colors::Lagoon},
          {80, "items/lantern", Colors::Sun},
          {110, "items/spyglass", Colors::Amber},
          {140, "items/lighthouse", Colors::Berry},
          {160, "items/oyster", Colors::Violet},
          {180, "items/amphora", Colors::CoralDeep},
          {200, "items/whelk", Colors::Kelp},
      })
{
}

PacksConfig::PacksConfig(std::vector<PackConfig> packs) : Packs(std::move(packs)), LockPackColor(Colors::NotReached) {}

int PacksConfig::TotalScore() const
{
    return LevelInfoToScore(PacksCount(), 0).TotalLevelId;
}

LevelId PacksConfig::ScoreToLevelInfo(int totalLevelId) const
{
    LevelId level{0, totalLevelId, totalLevelId};
    while (level.PackId + 1 < PacksCount() && level.LevelInPackId >= Packs[level.PackId].LevelsCount)
        level.LevelInPackId -= Packs[level.PackId++].LevelsCount;
    return level;
}

LevelId PacksConfig::LevelInfoToScore(int packId, int levelInPackId) const
{
    LevelId level{packId, levelInPackId, levelInPackId};
    for (int i = 0; i < packId; ++i)
        level.TotalLevelId += Packs.at(i).LevelsCount;
    return level;
}
