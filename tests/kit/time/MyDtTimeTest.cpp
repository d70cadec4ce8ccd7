#include "kit/time/MyDtTime.h"
#include "engine/journeys/JourneyTimeZone.h"

#include <gtest/gtest.h>

namespace
{
class MyDtTimeTest : public testing::Test
{
protected:
    MyDtTimeTest() { SetProcessTimeZone("UTC"); }
    void TearDown() override { SetProcessTimeZone("UTC"); }
    void SetDate(DateTime utc) { _clock.SetUtcTicks(utc.Ticks()); }

    ZonedManualClock _clock;
    Clocks _clocks{_clock};
    MyDtTime _time{_clocks};
};
}

TEST_F(MyDtTimeTest, KnowsWhatHappenedAlsoAfterTheClockWasWrong)
{
    const DateTime now(2026, 3, 2, 12);
    SetDate(now);
    EXPECT_EQ(_time.Since(now.AddDays(-3)), TimeSpan::FromDays(3));
    EXPECT_EQ(_time.Since(now.AddHours(5)), TimeSpan::FromHours(-5));
    for (const int daysAhead : {2, 30, 25'000})
        EXPECT_GT(_time.Since(now.AddDays(daysAhead)), TimeSpan::FromDays(36'500)) << daysAhead;

    const TimeSpan week = TimeSpan::FromDays(7);
    EXPECT_TRUE(_time.IsWaiting(now.AddDays(6), week));
    EXPECT_FALSE(_time.IsWaiting(now.AddDays(-1), week));
    EXPECT_FALSE(_time.IsWaiting(now.AddDays(30), week));

    // An empty battery has reset the clock: no wait has ended, and nothing is long past.
    SetDate({1970, 1, 1});
    EXPECT_LT(_time.Since(now), TimeSpan());
    EXPECT_TRUE(_time.IsWaiting(now.AddDays(6), week));
}

TEST_F(MyDtTimeTest, CountsTheRealHoursUntilMidnight)
{
    const struct
    {
        const char* Zone;
        DateTime Utc;
        int Nights;
        double Hours;
    } cases[] = {
        {"Europe/Berlin", {2026, 3, 2, 12}, 1, 11},
        {"Europe/Berlin", {2026, 3, 2, 23, 30}, 1, 23.5},
        {"Europe/Berlin", {2026, 3, 28, 23, 30}, 1, 22.5},
        {"Europe/Berlin", {2026, 10, 24, 22, 30}, 1, 24.5},
        {"Europe/Berlin", {2026, 3, 26, 23}, 7, 7 * 24 - 1},
        // Where clocks change at midnight, midnight comes an hour later, not at all or twice.
        {"Africa/Cairo", {2026, 10, 29, 20, 30}, 1, 1.5},
        {"Africa/Cairo", {2026, 4, 23, 21, 30}, 1, 0.5},
        {"Atlantic/Azores", {2026, 10, 24, 23, 30}, 1, 0.5},
    };
    for (const auto& [zone, utc, nights, hours] : cases)
    {
        SetProcessTimeZone(zone);
        SetDate(utc);
        EXPECT_EQ(_time.UntilMidnight(nights), TimeSpan::FromHours(hours)) << FormatValue(utc, "yyyy-MM-dd HH:mm");
    }
}
