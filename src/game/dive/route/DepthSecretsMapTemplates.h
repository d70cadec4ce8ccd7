#pragma once

#include "game/dive/route/DepthSecretsRouteModels.h"

class Random;

// A place on the line between two points of a template. Time is the fraction of the way from the first to the second.
struct DepthSecretsProgressPointLocation
{
    int PointBeforeIndex = 0;
    int PointAfterIndex = 0;
    float Time = 0;

    // True if both are on the same stretch, wherever on it.
    bool operator==(const DepthSecretsProgressPointLocation& other) const
    {
        return PointBeforeIndex == other.PointBeforeIndex && PointAfterIndex == other.PointAfterIndex;
    }
    // A mark that was never placed.
    static DepthSecretsProgressPointLocation Empty() { return {}; }
};

// Where the bubbles of a reward float, for a certain number of bubbles.
struct DepthSecretsDepthPointRewardConfig
{
    // The plate behind the bubbles, if there is one, and its position relative to the depth point.
    std::string Sprite;
    Vec2 Offset;
    std::vector<Vec2> RewardLocations;

    int RewardsCount() const { return int(RewardLocations.size()); }
};

struct DepthPointRewardConfigs
{
    int Id = 0;
    std::vector<DepthSecretsDepthPointRewardConfig> RewardConfigs;

    // Returns the layout with the nearest number of bubbles, because a remote document decides how many there are.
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

    // The templates of this game. After a change, run tools/make_dive_map to write the map again.
    static DepthSecretsMapTemplateParameters GameTemplates();

    const DepthSecretsMapPathGenerationTemplate& GetTemplate(int index) const;
    // Finds a template by its address, not by its content. Returns FirstTemplateIndex if it is not one of those that
    // repeat.
    int IndexOfTemplate(const DepthSecretsMapPathGenerationTemplate& source) const;
    const DepthSecretsDepthPointRewardConfig& GetRewardConfig(
        const DepthSecretsDepthPointModel& depthPoint, int rewardsCount) const;

    // Adds whole templates until there are at least this many levels. The game itself only reads the stored result.
    DepthSecretsDataGenerationResult GenerateLevels(int levelsCount, Random& random) const;
};
