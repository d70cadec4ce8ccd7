#include "kit/player/PacksConfig.h"

#include <gtest/gtest.h>

TEST(PacksConfigTest, FindsPackAndLevelOfANumberAndBack)
{
    const PacksConfig packs({{10}, {20}, {30}});
    const LevelId levels[] = {{0, 0, 0}, {0, 9, 9}, {1, 0, 10}, {1, 19, 29}, {2, 0, 30}, {2, 45, 75}};
    for (const LevelId& level : levels)
    {
        EXPECT_EQ(packs.ScoreToLevelInfo(level.TotalLevelId), level);
        EXPECT_EQ(packs.LevelInfoToScore(level.PackId, level.LevelInPackId), level);
    }
    EXPECT_FALSE(packs.IsLevelOverCap(59));
    EXPECT_TRUE(packs.IsLevelOverCap(60));
    EXPECT_EQ(PacksConfig({{50}}).ScoreToLevelInfo(70), (LevelId{0, 70, 70}));
}

TEST(PacksConfigTest, HoldsAThousandLevels)
{
    const PacksConfig packs;
    EXPECT_EQ(packs.PacksCount(), 10);
    EXPECT_EQ(packs.TotalScore(), 1000);
    EXPECT_EQ(packs.LevelInfoToScore(packs.InfinityModePackCount - 1, 0).TotalLevelId, 320);
}
