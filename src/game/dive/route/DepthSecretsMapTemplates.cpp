#include "game/dive/route/DepthSecretsMapTemplates.h"

#include "base/random/Picks.h"

namespace
{
// A level on each of the first six stretches, the depth point on the last.
DepthSecretsMapPathGenerationTemplate MakeTemplate(std::vector<DepthSecretsGridPoint> points)
{
    DepthPointRewardConfigs bubbles;
    std::vector<Vec2> locations;
    for (const float x : {130.f, 230.f, 330.f})
    {
        locations.push_back({x, 0});
        bubbles.RewardConfigs.push_back({.RewardLocations = locations});
    }
    DepthSecretsMapPathGenerationTemplate result{std::move(points), {}, {{6, 7, 0.5f}, {{bubbles}}}};
    for (int level = 0; level < 6; ++level)
        result.LevelMarkInfos.push_back({level, level + 1, 0.5f});
    return result;
}

void AppendTemplate(
    DepthSecretsDataGenerationResult& map, const DepthSecretsMapPathGenerationTemplate& source, int index,
    Random& random)
{
    const int top = map.AllLinePositions.empty() ? 0 : map.VerticalCellsCount();
    const int firstPoint = int(map.AllLinePositions.size());
    for (const DepthSecretsGridPoint point : source.Points)
        map.AllLinePositions.push_back({point.X, point.Y + top});

    const auto stopAt = [&](int id, const DepthSecretsProgressPointLocation& location)
    {
        const int before = firstPoint + location.PointBeforeIndex;
        const int after = firstPoint + location.PointAfterIndex;
        const Vec2 position =
            Lerp(map.GetLinePosition(before), map.GetLinePosition(after), std::clamp(location.Time, 0.f, 1.f));
        return IDepthSecretsScreenElement{{}, id, before, after, position};
    };

    auto marks = source.LevelMarkInfos;
    std::erase(marks, DepthSecretsProgressPointLocation::Empty());
    std::ranges::stable_sort(marks, {}, &DepthSecretsProgressPointLocation::PointAfterIndex);
    for (const DepthSecretsProgressPointLocation& mark : marks)
        map.AllLevels.push_back({stopAt(map.LevelsCount(), mark)});

    const DepthSecretsDepthPointMarkInfo& end = source.DepthPointMark;
    map.AllDepthPoints.push_back(
        {stopAt(map.DepthPointsCount(), end.LocationInfo), map.LevelsCount() - 1, index,
         end.RewardConfigData.GetConfigId(random)});
}
}

const DepthSecretsDepthPointRewardConfig& DepthPointRewardConfigs::GetForRewardsCount(int rewardsCount) const
{
    const auto distance = [&](const auto& layout) { return std::abs(layout.RewardsCount() - rewardsCount); };
    return RewardConfigs.at(size_t(ArgMin(RewardConfigs, distance)));
}

int DepthSecretsDepthPointRewardConfigData::GetConfigId(Random& random) const
{
    return Reward.size() == 1 ? Reward.front().Id : GetRandomItem(Reward, random).Id;
}

const DepthSecretsDepthPointRewardConfig& DepthSecretsDepthPointRewardConfigData::GetForRewardsCount(
    int configId, int rewardsCount) const
{
    const int index = IndexWhere(Reward, [&](const auto& set) { return set.Id == configId; });
    return Reward.at(size_t(index)).GetForRewardsCount(rewardsCount);
}

DepthSecretsMapTemplateParameters DepthSecretsMapTemplateParameters::GameTemplates()
{
    DepthSecretsMapTemplateParameters map;
    map.FirstTemplate = MakeTemplate({{11, 0}, {11, 9}, {4, 9}, {4, 12}, {11, 12}, {11, 15}, {5, 15}, {5, 18}});
    // Keeps the first level clear of the header.
    map.FirstTemplate.LevelMarkInfos.front().Time = 0.8f;
    map.Templates = {
        MakeTemplate({{1, 0}, {1, 3}, {11, 3}, {11, 6}, {4, 6}, {4, 9}, {9, 9}, {9, 12}}),
        MakeTemplate({{12, 0}, {12, 3}, {4, 3}, {4, 6}, {11, 6}, {11, 9}, {5, 9}, {5, 12}}),
        MakeTemplate({{1, 0}, {1, 3}, {10, 3}, {10, 6}, {1, 6}, {1, 9}, {8, 9}, {8, 12}}),
        MakeTemplate({{13, 0}, {13, 3}, {5, 3}, {5, 6}, {12, 6}, {12, 9}, {4, 9}, {4, 12}})};
    map.TemplatePatterns = {{0, 1}, {1, 1}, {2, 1}, {3, 1}, {2, 1}, {1, 1}};
    return map;
}

const DepthSecretsMapPathGenerationTemplate& DepthSecretsMapTemplateParameters::GetTemplate(int index) const
{
    return index == FirstTemplateIndex ? FirstTemplate : Templates.at(size_t(index));
}

int DepthSecretsMapTemplateParameters::IndexOfTemplate(const DepthSecretsMapPathGenerationTemplate& source) const
{
    return IndexWhere(Templates, [&](const auto& other) { return &other == &source; });
}

const DepthSecretsDepthPointRewardConfig& DepthSecretsMapTemplateParameters::GetRewardConfig(
    const DepthSecretsDepthPointModel& depthPoint, int rewardsCount) const
{
    return GetTemplate(depthPoint.TemplateIndex)
        .DepthPointMark.RewardConfigData.GetForRewardsCount(depthPoint.RewardConfigId, rewardsCount);
}

DepthSecretsDataGenerationResult DepthSecretsMapTemplateParameters::GenerateLevels(
    int levelsCount, Random& random) const
{
    DepthSecretsDataGenerationResult map;
    const auto append = [&](const auto& source) { AppendTemplate(map, source, IndexOfTemplate(source), random); };
    if (IsFirstTemplateDifferent)
        append(FirstTemplate);
    while (map.LevelsCount() < levelsCount)
        for (const Pattern& pattern : TemplatePatterns)
            for (int i = 0; i < pattern.Times && map.LevelsCount() < levelsCount; ++i)
                append(GetTemplate(pattern.TemplateIndex));
    return map;
}
