#include "game/events/contest/ContestRules.h"

#include "base/random/Random.h"
#include "game/events/contest/dialog/FakeContestDialogView.h"

#include <gtest/gtest.h>

namespace
{
const DateTime RaceStart = DateTime().AddDays(739'000);

// The player has the first score.
ContestRules::Members RaceOf(const std::vector<int>& scores)
{
    ContestRules::Members members;
    for (const int score : scores)
        members.push_back({.Score = score, .BotType = members.empty() ? BotType::None : BotType::Afk});
    return members;
}

FakeContestMemberData SimulateBot(const BotConfig& config, float boost, double hoursUntilNow, double hoursUntilEnd)
{
    Random random(1);
    FakeContestMemberData bot{.BotType = BotType::Active};
    for (const double hours : {0.0, hoursUntilNow})
        ContestRules::CatchUp(bot, config, boost, RaceStart.AddHours(hours), RaceStart.AddHours(hoursUntilEnd), random);
    return bot;
}
}

TEST(ContestRulesTest, ATieFavoursThePlayerUntilTheEnd)
{
    const auto tie = RaceOf({12, 12, 9, 12, 3});
    EXPECT_EQ(ContestRules::PlaceOf(tie, 0), 1);
    EXPECT_EQ(ContestRules::PlaceOf(tie, 2), 4);
    EXPECT_FALSE(ContestRules::FindLeader(tie));
    EXPECT_EQ(ContestRules::FindTieBreaker(tie), 1);

    const auto win = RaceOf({13, 12, 9, 12, 3});
    EXPECT_EQ(ContestRules::FindLeader(win), 0);
    EXPECT_FALSE(ContestRules::FindTieBreaker(win));
}

TEST(ContestRulesTest, TheTierFollowsTheResult)
{
    // The tier, the place, the tier to which a negative one jumps, and the next tier.
    const std::array<int, 4> cases[]{{0, 1, -1, 1}, {0, 2, -1, -1}, {-1, 3, -1, -2}, {0, 2, 2, -1}, {-1, 5, 2, 2}};
    for (const auto& [tier, place, jump, next] : cases)
        EXPECT_EQ(ContestRules::NextTier(tier, place, jump), next);
}

TEST(ContestRulesTest, ABotCatchesUpActionByActionAndStopsAtTheEnd)
{
    const BotConfig hourly{.ActionTimeMinutes = {60, 60}, .ScorePerAction = {5, 5}};
    EXPECT_EQ(SimulateBot(hourly, 1, 3, 54).Score, 15);
    // There are no points at the exact end, and halves are rounded to the even neighbour.
    EXPECT_EQ(SimulateBot(hourly, 1, 1000, 3).Score, 10);
    EXPECT_EQ(SimulateBot(hourly, 1.5f, 1, 54).Score, 8);
    EXPECT_EQ(SimulateBot(hourly, 0.5f, 1, 54).Score, 2);

    BotConfig eager = hourly;
    eager.ActionTimeTurnFactorsArray = {0.25f, 0.25f};
    eager.MinScorePerActionArray = {9};
    const FakeContestMemberData bot = SimulateBot(eager, 1, 1, 54);
    EXPECT_EQ(bot.Score, 14);
    EXPECT_EQ(bot.NextActionTime, RaceStart.AddHours(1.5));

    EXPECT_EQ(SimulateBot({.ScorePerAction = {1, 1}}, 1, 1, 54).Score, 60) << "a delay of 0 is a minute";
}

TEST(ContestRulesTest, EveryRaceHasAnActiveRival)
{
    Random random(3);
    for (int i = 0; i < 100; ++i)
    {
        const auto types = ContestRules::GenerateBots(i % ContestMembersCount, random);
        EXPECT_EQ(types[size_t(i % ContestMembersCount)], BotType::None);
        EXPECT_EQ(std::ranges::count(types, BotType::None), 1);
        EXPECT_GE(std::ranges::count(types, BotType::Active), 1);
    }
}

TEST(ContestRulesTest, TheBarReachesEachChestWithItsScore)
{
    for (const auto& [score, fill] : {std::pair{0, 0.f}, {5, 0.25f}, {10, 0.5f}, {11, 0.525f}, {30, 1.f}, {31, 1.f}})
        EXPECT_FLOAT_EQ(ContestBarFill(score, 10, 30), fill);
}
