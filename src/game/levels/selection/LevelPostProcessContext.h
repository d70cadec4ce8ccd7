#pragma once

#include "game/levels/selection/PlayerDimensions.h"

class LevelBalanceSystemRemoteConfig;
class SegmentationService;

// The values that a script can read when it changes the words of a level.
class LevelPostProcessContext : public Object, public ILevelResolveContext
{
public:
    LevelPostProcessContext(
        const PlayerDimensions& player, CommonLevelsDatabase& levels, const LevelBalanceSystemRemoteConfig& config,
        const SegmentationService& segmentation)
        : _player(player),
          _levels(levels),
          _config(config),
          _segmentation(segmentation)
    {
    }

    void SetLevel(const std::string& levelId, const std::vector<std::string>& words)
    {
        _levelId = levelId;
        _words = words;
    }

    Dimensions GetDimensionsMap() override;

private:
    const PlayerDimensions& _player;
    CommonLevelsDatabase& _levels;
    const LevelBalanceSystemRemoteConfig& _config;
    const SegmentationService& _segmentation;
    std::string _levelId;
    std::vector<std::string> _words;
};
