#pragma once

#include "game/levels/selection/PlayerDimensions.h"

class CrosswordLevelsDatabase;
class DailyLevelPlayerSettings;
class RuvuvovodDailyLevelRemoteConfig;
class DepthSecretsPlayerSettings;

// The values that a script can read when it chooses a main level.
class MainLevelResolveContext : public Object, public ILevelResolveContext
{
public:
    explicit MainLevelResolveContext(const PlayerDimensions& player) : _player(player) {}
    Dimensions GetDimensionsMap() override;

private:
    const PlayerDimensions& _player;
};

// The values that a script can read when it chooses a daily level.
class DailyLevelResolveContext : public Object, public ILevelResolveContext
{
public:
    DailyLevelResolveContext(
        const PlayerDimensions& player, const RuvuvovodDailyLevelRemoteConfig& config,
        const DailyLevelPlayerSettings& settings)
        : _player(player),
          _config(config),
          _settings(settings)
    {
    }
    Dimensions GetDimensionsMap() override;

private:
    const PlayerDimensions& _player;
    const RuvuvovodDailyLevelRemoteConfig& _config;
    const DailyLevelPlayerSettings& _settings;
};

// The values that a script can read when it chooses a crossword.
class CrosswordLevelResolveContext : public Object, public ILevelResolveContext
{
public:
    CrosswordLevelResolveContext(
        const PlayerDimensions& player, CrosswordLevelsDatabase& levels, const DepthSecretsPlayerSettings& settings)
        : _player(player),
          _levels(levels),
          _settings(settings)
    {
    }
    Dimensions GetDimensionsMap() override;

private:
    const PlayerDimensions& _player;
    CrosswordLevelsDatabase& _levels;
    const DepthSecretsPlayerSettings& _settings;
};
