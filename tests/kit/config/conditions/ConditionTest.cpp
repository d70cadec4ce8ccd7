#include "kit/config/conditions/Condition.h"

#include "base/errors/Errors.h"
#include "base/log/ExceptionLog.h"

#include <gtest/gtest.h>

TEST(ConditionTest, HoldsWhenAllItsClausesHold)
{
    const ConditionArguments arguments{
        {"Level", 5}, {"Share", 1.5f}, {"IsNew", true}, {"Placement:Main", std::string("MainScreen")}};
    const std::pair<const char*, bool> cases[] = {
        {"", true},
        {" \n", true},
        {"[Level] >= 5", true},
        {"[Level]>=5&&[Level] <= 4", false},
        {"[Level] <> -5 && [Share] > 1.25", true},
        {"[Level] > 9 || [IsNew] = TRUE", false},
        {"[Level] < 9 || [IsNew] == true", true},
        {"[Placement:Main] == 'MainScreen'", true},
        {"[Placement:Main] != ''", true},
        // Without an operator between two clauses, the later one replaces the first.
        {"[Level] == 9[Level] == 5", true},
        // A clause with two spaces in a row is not recognised.
        {"[Level]  == 9 && [Level] == 5", true}};
    for (const auto& [text, isMatch] : cases)
        EXPECT_EQ(Condition(text).IsMatch(arguments), isMatch) << text;
}

TEST(ConditionTest, NamesItsArgumentsOnce)
{
    EXPECT_EQ(Condition("[a]>1 && [a]<9 && [b]==2").GetArgumentNames(), (std::vector<std::string>{"a", "b"}));
}

TEST(ConditionTest, NeverHoldsWithoutAClause)
{
    EXPECT_FALSE(Condition("Level > 5").IsMatch(ConditionArguments()));
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
    ExceptionLog::Clear();
}

TEST(ConditionTest, RefusesWhatItCannotCompare)
{
    EXPECT_THROW(Condition("[a] => 3"), ArgumentError);
    EXPECT_THROW(Condition("[a] > 1.2.3"), ArgumentError);
    const Condition condition("[a] >= 5 && [b] == 1");
    EXPECT_THROW(condition.IsMatch({{"a", 5}}), ArgumentError);
    EXPECT_FALSE(condition.IsMatch({{"a", 4}}));
    EXPECT_THROW(condition.IsMatch({{"a", 5.0f}, {"b", 1}}), ArgumentError);
}
