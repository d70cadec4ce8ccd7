#include "base/collections/OrderedMap.h"

#include <gtest/gtest.h>

TEST(OrderedMap, KeepsTheOrderOfAdding)
{
    OrderedMap<std::string, int> map{{"z", 1}, {"a", 2}, {"m", 3}};
    map["a"] = 5;
    EXPECT_TRUE(map.Remove("z"));
    EXPECT_FALSE(map.Remove("z"));
    map.Set("z", 7);
    EXPECT_EQ(map.Keys(), (std::vector<std::string>{"a", "m", "z"}));
    EXPECT_EQ(map.At("m"), 3);
    EXPECT_EQ(map.At("z"), 7);
    EXPECT_THROW(map.Add("a", 1), ArgumentError);
    EXPECT_THROW(map.At("b"), MissingKey);
}
