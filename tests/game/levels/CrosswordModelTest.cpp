#include "game/levels/CrosswordModel.h"

#include <gtest/gtest.h>

TEST(CrosswordModelTest, FindsWhereWordsCross)
{
    const CrosswordWordModel across{{2, 0}, "card", true};
    const std::pair<CrosswordWordModel, std::pair<int, int>> cases[] = {
        {{{0, 1}, "seams", false}, {1, 2}},   {{{2, 3}, "dot", false}, {3, 0}},   {{{0, 0}, "arc", false}, {0, 2}},
        {{{0, 4}, "seams", false}, {-1, -1}}, {{{3, 1}, "dot", false}, {-1, -1}}, {{{2, 0}, "card", true}, {-1, -1}}};
    for (const auto& [other, places] : cases)
    {
        EXPECT_EQ(across.GetCharIndexIntersectingWord(other), places.first) << other.Word;
        EXPECT_EQ(other.GetCharIndexIntersectingWord(across), places.second) << other.Word;
    }
}
