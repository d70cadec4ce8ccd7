#include "game/play/board/BoardLayout.h"

#include <gtest/gtest.h>

TEST(BoardLayoutTest, TakesTheColumnsWithTheLargestSlots)
{
    struct Case
    {
        std::vector<int> Lengths;
        Vec2 Board;
        std::vector<std::vector<int>> Columns;
        float CellSize;
    };
    const std::vector<int> seven{5, 4, 4, 3, 3, 3, 3};
    const Case cases[] = {
        {seven, {1000, 400}, {{5, 4, 4, 3}, {3, 3, 3}}, 85},
        {seven, {1000, 1000}, {seven}, 125.714f},
        {{3}, {1000, 1000}, {{3}}, 175},
        {{3, 3, 3, 3, 3}, {1000, 160}, {{3, 3}, {3, 3}, {3}, {}}, 75},
        {{3, 3, 3}, {1000, 20}, {{3}, {3}, {3}}, 20}};
    for (const Case& test : cases)
    {
        const BoardLayout layout = LayoutColumns(test.Lengths, test.Board, {2, 50, 20, 175});
        EXPECT_EQ(layout.WordsLenghtMatrix, test.Columns);
        EXPECT_NEAR(layout.CellSize, test.CellSize, 0.01f);
        EXPECT_EQ(layout.Words.size(), test.Lengths.size());
    }
    EXPECT_TRUE(LayoutColumns({}, {1000, 1000}).Words.empty());
}

TEST(BoardLayoutTest, StandsInTheMiddleOfTheBoard)
{
    const BoardLayout one = LayoutColumns({4}, {1000, 500}, {10, 50, 20, 100});
    EXPECT_EQ(one.Words[0].Position, (Vec2{285, -200}));
    EXPECT_EQ(one.Words[0].Size, (Vec2{430, 100}));

    const BoardLayout many = LayoutColumns({3, 3, 3, 3, 3}, {1000, 160}, {10, 50, 20, 175});
    const WordPlace& first = many.Words.front();
    const WordPlace& last = many.Words.back();
    EXPECT_NEAR(first.Position.X, 1000 - last.Position.X - last.Size.X, 0.01f);
    EXPECT_EQ(last.Position.Y, first.Position.Y);
}

TEST(BoardLayoutTest, LaysOutACrossword)
{
    // Five columns and three rows.
    const CrosswordModel crossword{5, 3, {{{0, 0}, "stars", true}, {{0, 2}, "art", false}}};
    const BoardLayout layout = LayoutCrossword(crossword, {"art", "stars"}, {600, 330}, {10, 50, 20, 90});
    EXPECT_EQ(layout.CellSize, 90);
    EXPECT_EQ(layout.Words[0].Position, (Vec2{250, -15}));
    EXPECT_EQ(layout.Words[0].Size, (Vec2{90, 290}));
    EXPECT_FALSE(layout.Words[0].IsHorizontal);
    EXPECT_EQ(layout.Words[1].Position, (Vec2{50, -15}));
    EXPECT_EQ(layout.Words[1].Size, (Vec2{490, 90}));
    EXPECT_NEAR(LayoutCrossword(crossword, {}, {600, 200}, {10, 50, 20, 90}).CellSize, 60, 0.01f);
}
