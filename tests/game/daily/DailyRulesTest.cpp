#include <gtest/gtest.h>

#include "base/json/Records.h"
#include "game/daily/calendar/CalendarDateSelector.h"
#include "game/daily/chests/RewardClaimer.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/daily/level/FishRules.h"
#include "kit/dialogs/DialogsFixture.h"

TEST(DailyRulesTest, TheFirstFishGoToTheSmallestGroupThatIsLargeEnough)
{
    using Numbers = std::vector<int>;
    const std::tuple<Numbers, int, Numbers> cases[] = {
        {{4, 4, 4, 5, 5, 6}, 2, {3, 4}},
        {{5, 3, 5, 3}, 2, {0, 2}},
        {{3, 4, 5}, 2, {0, 1}},
        {{3, 4}, 9, {0, 1}},
        {{}, 2, {}}};
    for (const auto& [lengths, fish, words] : cases)
        EXPECT_EQ(FindStartFishWords(lengths, fish).Words, words);
}

TEST(DailyRulesTest, MoreFishThanTheLastStarNeedsKeepAllStars)
{
    const DailyLevelConfigInfo info{12, 2, {3, 7, 12}};
    for (const auto& [fish, stars] : {std::pair{-1, 0.f}, {3, 1.f}, {5, 1.5f}, {12, 3.f}, {13, 3.f}})
        EXPECT_FLOAT_EQ(info.GetClampedStarsProgress(fish), stars);
}

TEST(DailyRulesTest, EachChestNeedsItsShareOfTheMonthsStars)
{
    const std::vector<float> factors{0.2f, 0.3f, 0.3f, 0.2f};
    EXPECT_EQ(RewardTargetsCalculator::TargetValues(factors, {2026, 4, 1}), (std::vector{18, 45, 72, 90}));
    EXPECT_EQ(RewardTargetsCalculator::TargetValues(factors, {2026, 3, 1}), (std::vector{18, 45, 72, 93}));
    EXPECT_EQ(
        RewardTargetsCalculator::TargetValues({0.25f, 0.25f, 0.25f, 0.25f}, {2026, 2, 1}),
        (std::vector{21, 42, 63, 84}));
    EXPECT_EQ(RewardTargetsCalculator::TargetValues({1, 1, 1, 1, 1}, {2026, 2, 1}), (std::vector{84, 84, 84, 84}));
}

TEST(DailyRulesTest, PaidDaysComeBeforeMissedOnesAndThoseBeforeDaysThatLackStars)
{
    CalendarMonthInfo month;
    month.DailyLevelsStatus = {{1, {3, false}}, {2, {1, false}}, {4, {2, true}}};
    for (const auto& [lastDay, day] : {std::pair{1, 0}, {2, 2}, {3, 3}, {4, 4}})
        EXPECT_EQ(CalendarDateSelector::FindDayToPlay(month, lastDay), day);
}

using DailySavesTest = DialogsFixture;

TEST_F(DailySavesTest, ASnapshotReplacesOnlyItsOwnMonths)
{
    auto& settings = Get<DailyLevelPlayerSettings>();
    CalendarMonthInfo month;
    month.DailyLevelsStatus.Set(3, {2, false});
    settings.SetMonthInfo(2024, 5, month);
    settings.PassedLevels = 1;
    const std::string copy = WriteRecord(settings.GetSnapshot());

    settings.SetMonthInfo(2024, 5, {});
    settings.SetMonthInfo(2024, 6, month);
    settings.PassedLevels = 7;
    settings.SetSnapshot(ReadRecord<DailyLevelSnapshot>(copy));
    EXPECT_EQ(settings.GetMonthInfo(2024, 5).GetStars(3), 2);
    EXPECT_EQ(settings.GetMonthInfo(2024, 6).GetStars(3), 2);
    EXPECT_EQ(settings.PassedLevels.Get(), 1);
}

TEST_F(DailySavesTest, FutureDatesAreDroppedWhenTheClockWasSetBack)
{
    auto& settings = Get<DailyLevelPlayerSettings>();
    settings.StartedLevelData = StartedDailyLevelData{{2026, 3, 5}, {}, 2};
    settings.LastCompletedDailyLevel = CompletedDailyLevelData{{2026, 2, 1}, 0, 3};
    settings.SetLastDateTime({2026, 3, 5});
    // A clock that an empty battery has reset does not count as set back.
    settings.ValidateSavedData({1970, 1, 1});
    EXPECT_TRUE(settings.GetStartedLevelData());
    settings.ValidateSavedData({2026, 2, 5});
    EXPECT_FALSE(settings.GetStartedLevelData());
    EXPECT_TRUE(settings.GetLastCompletedDailyLevel());
    EXPECT_EQ(settings.LastMonth.Get(), "2026-02");
}
