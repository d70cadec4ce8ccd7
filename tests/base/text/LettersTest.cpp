#include "base/text/Letters.h"
#include "base/errors/Errors.h"
#include "base/text/Split.h"
#include "base/text/Uri.h"

#include <gtest/gtest.h>

TEST(Letters, CaseOfAllLanguagesOfTheGame)
{
    EXPECT_EQ(
        ToUpper("straße ёжик їжак ґанок élève niño coração œuf"), "STRAßE ЁЖИК ЇЖАК ҐАНОК ÉLÈVE NIÑO CORAÇÃO ŒUF");
    EXPECT_EQ(ToLower("STRAßE ЁЖИК ЇЖАК ҐАНОК ÄÖÜ"), "straße ёжик їжак ґанок äöü");
    EXPECT_EQ(FirstCharToUpper("été"), "Été");
    EXPECT_THROW(FirstCharToUpper(""), ArgumentError);
    EXPECT_TRUE(EqualIgnoringCase("Їжак", "їЖАК"));
    EXPECT_LT(CompareIgnoringCase("ab", "ABC"), 0);
    EXPECT_GT(CompareIgnoringCase("b", "A"), 0);
}

TEST(Letters, CountedAsPeopleDo)
{
    EXPECT_EQ(CountCharacters("їжак😀"), 5u);
    EXPECT_EQ(Substring("їжак😀", 3, 2), "к😀");
    EXPECT_EQ(Substring("їжак", 4), "");
    EXPECT_THROW(Substring("їжак", 3, 2), RangeError);
    EXPECT_THROW(Substring("їжак", 5), RangeError);
    EXPECT_EQ(GetFirstCharacters("їжак", 2), "їж");
    EXPECT_EQ(GetFirstCharacters("їжа", 10), "їжа");
    EXPECT_EQ(
        FromLetters(ToLetters("a\xFF"
                              "b\xD1")),
        "a\uFFFDb\uFFFD");
}

TEST(Letters, OneLetterTooMany)
{
    const std::pair<const char*, const char*> near[] = {
        {"abc", "abXc"}, {"abc", "Xabc"}, {"abcX", "abc"}, {"", "ж"}, {"aab", "ab"}};
    const std::pair<const char*, const char*> far[] = {{"abc", "aXbY"}, {"abc", "abd"}, {"abc", "abc"}, {"a", "abc"}};
    for (const auto& [a, b] : near)
        EXPECT_TRUE(HasIncorrectChar(a, b)) << a << " " << b;
    for (const auto& [a, b] : far)
        EXPECT_FALSE(HasIncorrectChar(a, b)) << a << " " << b;
}

TEST(Texts, PartsAndAddresses)
{
    EXPECT_EQ(Split("a;;b;", ";"), (std::vector<std::string>{"a", "", "b", ""}));
    EXPECT_EQ(Join(Split("1, 2, 3", ", "), "-"), "1-2-3");
    EXPECT_EQ(Replace("{a}{a}", "{a}", "b{a}"), "b{a}b{a}");
    EXPECT_EQ(Trim(" \n a b\t"), "a b");
    EXPECT_EQ(Trim("  "), "");
    EXPECT_EQ(EscapeUri("a b&ї-._~/"), "a%20b%26%D1%97-._~%2F");
}
