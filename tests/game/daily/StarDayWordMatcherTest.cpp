#include "game/daily/starday/StarDayWordMatcher.h"

#include <gtest/gtest.h>

TEST(StarDayWordMatcherTest, StarsAreSpreadOverTheBoard)
{
    constexpr SpawnMode Fixed = SpawnMode::FixedWordsCount;
    const struct
    {
        StarDaySpawnConfig Config;
        int Words;
        std::optional<int> Starfish;
        std::vector<int> Indexes;
    } cases[] = {
        {{Fixed, 1}, 2, {}, {0}},
        {{Fixed, 1}, 3, {}, {2, 0}},
        {{Fixed, 1}, 4, {}, {3, 1}},
        {{Fixed, 1}, 6, {}, {3, 5, 0}},
        {{Fixed, 1}, 7, {}, {4, 2, 6, 0}},
        {{Fixed, 1}, 10, {}, {5, 7, 2, 9, 0}},
        {{Fixed, 0.3f}, 10, {}, {5, 9, 0}},
        {{Fixed, 0}, 10, {}, {9, 1}},
        {{Fixed, 1}, 10, 1, {5}},
        {{SpawnMode::HalfWords}, 7, {}, {0, 2, 4, 6}},
        {{SpawnMode::HalfWords}, 7, 2, {0, 2}},
    };
    for (const auto& c : cases)
        EXPECT_EQ(StarDayWordMatcher::GetTargetWordsIndexes(c.Config, c.Words, c.Starfish), c.Indexes) << c.Words;
}

TEST(StarDayWordMatcherTest, NoWordIsMissingOrTakenTwice)
{
    for (int words = 1; words <= 40; ++words)
        for (int most = 1; most <= words; ++most)
        {
            const std::vector<int> indexes = StarDayWordMatcher::MatchWordByFixedCount(words, most);
            const std::set<int> different(indexes.begin(), indexes.end());
            EXPECT_TRUE(different.size() == indexes.size() && int(indexes.size()) <= most) << words << " " << most;
            EXPECT_TRUE(*different.begin() >= 0 && *different.rbegin() < words) << words << " " << most;
        }
}
