#include "base/random/Random.h"
#include "game/events/contest/level/BuoyPlacement.h"
#include "game/events/letters/fishes/FishesPlacement.h"
#include "game/events/letters/octopus/OctopusEventMechanicController.h"

#include <gtest/gtest.h>

namespace
{
// A negative length is a word with an item on one of its letters.
std::vector<BoardWord> BoardOf(const std::vector<int>& lengths)
{
    std::vector<BoardWord> words;
    for (const int length : lengths)
        words.push_back({std::abs(length), length < 0});
    return words;
}

// All results that a random choice can have, in order: "1 2".
template <class Choose>
std::string Outcomes(Choose choose)
{
    Random random(7);
    std::set<std::string> outcomes;
    for (int i = 0; i < 300; ++i)
        outcomes.insert(choose(random));
    std::string text;
    for (const std::string& outcome : outcomes)
        text += (text.empty() ? "" : " ") + outcome;
    return text;
}
}

TEST(LetterPlacementTest, TheOctopusTakesAWordOfTheMostCommonLengthThatItCanWalkThrough)
{
    const std::pair<std::vector<int>, const char*> cases[]{
        {{3, 3, 4, 4, 6}, "2 3"},  {{3, 3, 3, 4, 4}, "0 1 2"}, {{3, 3, 4, -4, 6}, "2"},
        {{3, 3, -4, -4, 6}, "-1"}, {{3, 4, 5}, "-1"},
    };
    for (const auto& test : cases)
        EXPECT_EQ(
            Outcomes([&](Random& random)
                     { return std::to_string(ChooseOctopusWord(BoardOf(test.first), random).value_or(-1)); }),
            test.second);
}

TEST(LetterPlacementTest, TheFishesSitInTheMiddleOfALongestColumn)
{
    struct Case
    {
        FishesPlacement::Columns Columns;
        std::vector<int> Words;
        const char* Places;
    };
    const Case cases[]{
        {{{3, 4, 4, 5}}, {3, 4, 4, 5}, "1.1 1.2 2.1 2.2"},
        {{{3, 4, 4, 5}}, {3, 4, -4, 5}, "1.1 1.2"},
        {{{3, 3, 3}, {4, 4}}, {3, 3, 3, 4, 4}, "1.1"},
        {{{3, 3, 3}}, {3, -3, 3}, "0.1 2.1"},
        {{{3, 3, 3}, {4, 4, 4}}, {3, 3, 3, 4, 4, 4}, "1.1 4.1 4.2"},
        {{{2, 2}}, {2, 2}, "none"},
        {{}, {3, 3}, "none"},
    };
    for (const Case& test : cases)
    {
        const auto choose = [&](Random& random)
        {
            const auto index = FishesPlacement::ChooseLetter(test.Columns, BoardOf(test.Words), random);
            return index ? std::to_string(index->Word) + "." + std::to_string(index->Letter) : "none";
        };
        EXPECT_EQ(Outcomes(choose), test.Places);
    }
    EXPECT_EQ(FishesPlacement::CalculateFishesPathBoundaries({{3, 3, 3}, {4, 4}}, 3), std::pair(3, 4));
}

TEST(LetterPlacementTest, BuoysCoverTheShortestAndTheLongestWordFirst)
{
    const std::tuple<std::vector<int>, int, const char*> cases[]{
        {{3, 3, 4, 6}, 1, "0 1 3"},
        {{3, 4, 4, 5, 6}, 3, "041 042 043"},
        {{4, 4, 5}, 3, "021 120"},
        {{4, 4}, 2, "00 01 10 11"},
        {{3, -4, 5}, 2, "02"},
        {{3, -4, 5}, 3, "021"},
        {{}, 3, ""},
        {{3, 4}, 0, ""},
    };
    for (const auto& test : cases)
    {
        const auto choose = [&](Random& random)
        {
            std::string rows;
            for (const int row : GetCompatableWords(BoardOf(std::get<0>(test)), std::get<1>(test), random))
                rows += std::to_string(row);
            return rows;
        };
        EXPECT_EQ(Outcomes(choose), std::get<2>(test));
    }
}
