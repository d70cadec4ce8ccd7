#include "base/collections/Search.h"

#include <gtest/gtest.h>

TEST(Search, SmallestAndFirst)
{
    const std::vector<int> list{3, 1, -1, 1};
    const auto size = [](int item) { return std::abs(item); };
    EXPECT_EQ(ArgMin(list, size), 1);
    EXPECT_EQ(MinBy(list, [](int item) { return item; }), -1);
    EXPECT_EQ(MinBy(std::vector<int>(), size), 0);
    EXPECT_EQ(IndexWhere(list, [](int item) { return item < 2; }), 1);
    EXPECT_EQ(IndexWhere(list, [](int item) { return item > 3; }), -1);
    EXPECT_EQ(TupleZip(list, std::vector<char>{'a', 'b'}), (std::vector<std::pair<int, char>>{{3, 'a'}, {1, 'b'}}));
}
