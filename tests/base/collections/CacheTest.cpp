#include "base/collections/Cache.h"

#include <gtest/gtest.h>

TEST(Cache, ForgetsTheOldestWhenItIsFull)
{
    Cache<std::string, int> cache(5, 0.5f);
    for (int i = 0; i < 5; ++i)
        cache.Add(std::to_string(i), i);
    // This key exists already, so nothing is removed.
    cache.Add("0", 7);
    EXPECT_EQ(*cache.Find("0"), 7);
    cache.Add("5", 5);
    EXPECT_EQ(cache.Find("0"), nullptr);
    EXPECT_EQ(cache.Find("1"), nullptr);
    EXPECT_EQ(*cache.Find("2"), 2);
    EXPECT_EQ(*cache.Find("5"), 5);
    cache.Clear();
    EXPECT_EQ(cache.Find("5"), nullptr);
}
