#pragma once

#include "game/dive/route/DepthSecretsRouteModels.h"

class Random;

// On the line between two points of a template, that part of the way from the first.
struct DepthSecretsProgressPointLocation
{
    int PointBeforeIndex = 0;
    int PointAfterIndex = 0;
    float Time = 0;

    // On the same stretch.
    bool operator==(const DepthSecretsProgressPointLocation& other) const
    {
        return PointBeforeIndex == other.PointBeforeIndex && PointAfterIndex == other.PointAfterIndex;
    }
    // A mark that was never placed.
    static DepthSecretsProgressPointLocation Empty() { return {}; }
};

// Where the bubbles of a reward float, for one number of them.
struct DepthSecretsDepthPointRewardConfig
{
    // The plate behind them, if there is one, and where it lies beside the depth point.
    std::string Sprite;
    Vec2 Offset;
    std::vector<Vec2> RewardLocations;

    int RewardsCount() const { return int(RewardLocations.size()); }
};

struct DepthPointRewardConfigs
{
    int Id = 0;
    std::vector<DepthSecretsDepthPointRewardConfig> RewardConfigs;

    // The nearest one: how many goods there are is decided remotely.
    const DepthSecretsDepthPointRewardConfig& GetForRewardsCount(int rewardsCount) const;
};

// The sets of layouts that a depth point may get.
struct DepthSecretsDepthPointRewardConfigData
{
    std::vector<DepthPointRewardConfigs> Reward;

    int GetConfigId(Random& random) const;
    const DepthSecretsDepthPointRewardConfig& GetForRewardsCount(int configId, int rewardsCount) const;
};

struct DepthSecretsDepthPointMarkInfo
{
    DepthSecretsProgressPointLocation LocationInfo;
    DepthSecretsDepthPointRewardConfigData RewardConfigData;
};

// A stretch of the route with its levels and the depth point that ends it. It goes down and sideways by turns.
struct DepthSecretsMapPathGenerationTemplate
{
    std::vector<DepthSecretsGridPoint> Points;
    std::vector<DepthSecretsProgressPointLocation> LevelMarkInfos;
    DepthSecretsDepthPointMarkInfo DepthPointMark;
};

struct DepthSecretsMapTemplateParameters
{
    static constexpr int FirstTemplateIndex = -1;

    struct Pattern
    {
        int TemplateIndex = 0;
        int Times = 0;
    };

    bool IsFirstTemplateDifferent = true;
    DepthSecretsMapPathGenerationTemplate FirstTemplate;
    std::vector<DepthSecretsMapPathGenerationTemplate> Templates;
    // Repeats until the route is long enough.
    std::vector<Pattern> TemplatePatterns;

    // Those of the game. After a change tools/make_dive_map writes the map anew.
    static DepthSecretsMapTemplateParameters Authored();

    const DepthSecretsMapPathGenerationTemplate& GetTemplate(int index) const;
    // Of that very template; the index of the first one for any that does not repeat.
    int IndexOfTemplate(const DepthSecretsMapPathGenerationTemplate& source) const;
    const DepthSecretsDepthPointRewardConfig& GetRewardConfig(
        const DepthSecretsDepthPointModel& depthPoint, int rewardsCount) const;

    // Lays whole templates until there are at least so many levels. The game only reads what this once gave.
    DepthSecretsDataGenerationResult GenerateLevels(int levelsCount, Random& random) const;
};
