#include "base/json/Records.h"
#include "base/random/Random.h"
#include "game/dive/map/marks/DepthSecretsLevelsScreenLineView.h"
#include "SourceFolder.h"

#include <fstream>
#include <gtest/gtest.h>

namespace
{
DepthSecretsDataGenerationResult GenerateDiveMap()
{
    Random random(1);
    return DepthSecretsMapTemplateParameters::GameTemplates().GenerateLevels(
        DepthSecretsLevelsScreenConfig::LevelsCount, random);
}
}

TEST(DiveMapTest, TheStoredMapIsWhatTheTemplatesGive)
{
    std::ifstream file(SourceFolder() / "content/configs/DiveMap.json");
    const std::string stored(std::istreambuf_iterator<char>(file), {});
    EXPECT_EQ(WriteRecord(ReadRecord<DepthSecretsDataGenerationResult>(stored)), WriteRecord(GenerateDiveMap()));
}

TEST(DiveMapTest, GoesDownAndSidewaysByTurnsAndEndsOnADepthPoint)
{
    const auto map = GenerateDiveMap();
    EXPECT_EQ(map.LevelsCount(), 300);
    EXPECT_EQ(map.DepthPointsCount(), 50);
    EXPECT_EQ(map.AllDepthPoints.back().Depth(), 300);
    EXPECT_EQ(map.VerticalCellsCount(), 606);
    ASSERT_EQ(map.AllLinePositions.size(), 400u);
    for (int i = 1; i < 400; ++i)
    {
        const DepthSecretsGridPoint from = map.GetLinePosition(i - 1), to = map.GetLinePosition(i);
        EXPECT_TRUE(i % 2 ? from.X == to.X && from.Y < to.Y : from.X != to.X && from.Y == to.Y) << i;
    }
}

TEST(DiveMapTest, TheRouteRoundsItsCornersAndLeavesTheLastStretchesOut)
{
    const auto route = DepthSecretsLevelsScreenLineView::CalculatePointsForLineRenderer;
    EXPECT_TRUE(route({{0, 0}, {4, 0}, {4, 3}}).empty());
    const auto line = route({{0, 0}, {4, 0}, {4, 3}, {1, 3}, {1, 6}});
    EXPECT_EQ(line.front(), (Vec2{1, 0}));
    EXPECT_LT((line.back() - Vec2{3, 3}).Length(), 0.001f);
}

TEST(DiveMapTest, ARewardOfAnySizeFindsALayout)
{
    const auto templates = DepthSecretsMapTemplateParameters::GameTemplates();
    const auto point = GenerateDiveMap().GetById(3);
    for (const auto& [goods, bubbles] : {std::pair{0, 1}, {2, 2}, {7, 3}})
        EXPECT_EQ(templates.GetRewardConfig(point, goods).RewardsCount(), bubbles);
}
