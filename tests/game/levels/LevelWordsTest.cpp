#include "game/levels/LevelWords.h"

#include "base/text/Split.h"

#include <algorithm>
#include <gtest/gtest.h>

TEST(LevelWordsTest, FindsTheFewestLettersForAllWords)
{
    const std::pair<std::vector<std::string>, std::u32string> cases[] = {
        {{"tea", "eat", "tee"}, U"teae"}, {{"art"}, U"art"}, {{"für", "früh"}, U"fürh"}, {{}, U""}};
    for (const auto& [words, letters] : cases)
        EXPECT_EQ(LevelWords::WheelLetters(words), letters);
}

TEST(LevelWordsTest, OrdersByLengthAndAlphabet)
{
    Random random(7);
    const auto order = [&](const char* words) { return Join(LevelWords::Order(Split(words, " "), true, random), " "); };
    EXPECT_EQ(order("cat bead ant"), "ant cat bead");
    EXPECT_EQ(order("zug äst arm öl ost"), "öl arm äst ost zug");
    EXPECT_EQ(order("oso ñus nao"), "nao ñus oso");
    EXPECT_EQ(order("їжа ґав где єра дід зуб іво йод кіт"), "где ґав дід єра зуб іво їжа йод кіт");

    const std::vector<std::string> words = Split("aa bb cc dd ee ff g", " ");
    const auto shuffled = LevelWords::Order(words, false, random);
    EXPECT_EQ(shuffled[0], "g");
    EXPECT_TRUE(std::is_permutation(words.begin(), words.end(), shuffled.begin(), shuffled.end()));
    EXPECT_NE(shuffled, LevelWords::Order(words, false, random));
}
