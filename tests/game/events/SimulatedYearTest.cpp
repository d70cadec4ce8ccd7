#include "base/log/ExceptionLog.h"
#include "engine/journeys/JourneyTimeZone.h"
#include "game/events/SimulatedPlayer.h"

#include <gtest/gtest.h>

namespace
{
const DateTime YearsFirstDay(2026, 1, 5);
const DateTime YearsEnd(2027, 1, 4);
constexpr int LevelsOfADay = 15;

TimeSpan ZoneOffsetAt(DateTime utc)
{
    return TimeSpan{ZonedManualClock().LocalOffsetTicks(utc.Ticks())};
}

// Returns the time in UTC.
DateTime AtLocalHour(DateTime day, double hour)
{
    return day.AddHours(hour) - ZoneOffsetAt(day.AddHours(hour));
}

// Opens the game at any hour, stays away, travels and turns the clock back.
void PlayRandomYear(uint32_t seed)
{
    const std::vector<std::string> zones{"Europe/Berlin", "America/Los_Angeles", "Australia/Sydney"};
    SCOPED_TRACE("seed " + std::to_string(seed));
    Random random(seed);
    const DateTime installed = DateTime(2025, 12, 22).AddDays(seed % 7).AddHours(random.Range(0, 24));
    SimulatedPlayer player(zones[seed % 3], installed, YearsFirstDay, seed, seed % 5 != 4);
    int visits = 0;
    DateTime last = YearsFirstDay;
    const auto visit = [&](DateTime date)
    {
        // Each visit takes a quarter of an hour.
        last = player.HasClockGoneBack ? date : std::max(date, last.AddHours(0.25));
        player.VisitAt(last, random.Range(0, 3) == 0);
        player.PlayLevels(random.Range(1, 2 * LevelsOfADay));
        ++visits;
    };
    for (DateTime day = YearsFirstDay; day < YearsEnd && !testing::Test::HasFailure(); day = day.AddDays(1))
    {
        // Opens the game shortly before and after summer time begins or ends.
        bool isClockChanged = false;
        for (DateTime hour = day.AddHours(1); hour <= day.AddDays(1); hour = hour.AddHours(1))
            if (ZoneOffsetAt(hour) != ZoneOffsetAt(hour.AddHours(-1)))
            {
                isClockChanged = true;
                visit(hour.AddHours(-0.5));
                visit(hour.AddHours(0.25));
            }
        if (!isClockChanged)
            visit(day.AddHours(random.Range(0.f, 23.f)));

        const int luck = random.Range(0, 100);
        if (luck < 9)
            day = day.AddDays(std::array{1, 3, 10}[size_t(luck % 3)]);
        else if (luck == 9 && seed % 4 == 1)
            day = day.AddDays(200);
        else if (luck < 13 && seed % 2 == 0)
            player.TravelTo(zones[size_t(random.Range(0, 3))]);
        else if (luck < 16 && seed % 4 == 3)
        {
            player.HasClockGoneBack = true;
            visit(last.AddHours(random.NextBool() ? -1 : -72));
        }
    }
    std::printf("seed %u: %d visits, %d coins a visit\n", seed, visits, player.EarnedCoins() / visits);
}
}

TEST(SimulatedYear, EachEventComesInItsWeekAndEachPrizeIsPaidOnce)
{
    SetProcessTimeZone("Europe/Berlin");
    SimulatedPlayer player("Europe/Berlin", DateTime(2025, 12, 31, 12), AtLocalHour(YearsFirstDay, 18), 1, true);
    Random random(1);
    for (DateTime day = YearsFirstDay; day < YearsEnd && !HasFailure(); day = day.AddDays(1))
    {
        player.VisitAt(AtLocalHour(day, 19), random.Range(0, 10) == 0);
        player.PlayLevels(LevelsOfADay);
    }
    player.VisitAt(YearsEnd.AddDays(7), true);

    const std::map<std::string, int> expected{{"KnowledgeEvent", 26},        {"FakeContest", 52},
                                              {"ChristmasPromotion", 1},     {"CustomEventWinter", 4},
                                              {"CustomEventSpringVibes", 5}, {"CustomEventHolidayOfMiracles", 2},
                                              {"CustomEventSummer", 7},      {"CustomEventAutumn", 4},
                                              {"CustomEventHalloween", 2},   {"CustomEventNewYear", 2}};
    EXPECT_EQ(player.Starts, expected);
    EXPECT_EQ(player.CountRunningEvents(), 0u);
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
    std::printf("%d coins a day\n", player.EarnedCoins() / 364);
}

class RandomYear : public testing::TestWithParam<int>
{
};

// The seeds cover every weekday of installation, the time zones, and players who skip events, travel or turn the clock
// back.
TEST_P(RandomYear, NothingComesOrIsPaidTwice)
{
    if (!std::getenv("TESSARINE_LONG"))
        GTEST_SKIP();
    PlayRandomYear(uint32_t(GetParam()));
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}

INSTANTIATE_TEST_SUITE_P(Seeds, RandomYear, testing::Range(0, 14));
