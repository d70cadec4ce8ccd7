
#include "game/advertising/AdvertisingRules.h"
#include "game/advertising/reports/AdGameAnalyticsMapping.h"
#include "game/advertising/rewarded/RewardDecision.h"
#include "game/analytics/revenue/RevenueLevelsInterbalsDataHandler.h"

#include <gtest/gtest.h>

TEST(AdRulesTest, AVideoPaysByItsResultOrByItsTime)
{
    const FullscreenResult rewarded{true, true};
    const FullscreenResult closed{true, false};
    const struct
    {
        std::optional<FullscreenResult> Result;
        double Watched;
        float MinWatchedSeconds;
        bool IsPaid;
    } cases[] = {
        {rewarded, 1, 0, true},
        {closed, 100, 0, false},
        {closed, 14.9, 15, false},
        {closed, 15, 15, true},
        {FullscreenResult{false, true}, 1, 15, false},
        {std::nullopt, 20, 15, true},
        {RewardedInterstitialShowResult(closed), 1, 15, true},
        {RewardedInterstitialShowResult(std::nullopt), 20, 15, false},
    };
    for (const auto& video : cases)
        EXPECT_EQ(IsRewardEarned(video.Result, video.Watched, video.MinWatchedSeconds), video.IsPaid) << &video - cases;
}

TEST(AdRulesTest, EveryPlacementButNoneHasANameThatLeadsBackToIt)
{
    EXPECT_EQ(PlacementsHelper::GetRewardedPlacements().size(), EnumValues<RewardedPlacements>().size() - 1);
    for (const RewardedPlacements placement : PlacementsHelper::GetRewardedPlacements())
        EXPECT_EQ(PlacementsHelper::TryParseRewarded(PlacementsHelper::Convert(placement)), placement);
    EXPECT_THROW(PlacementsHelper::Convert(RewardedPlacements::None), MissingKey);
    EXPECT_EQ(PlacementsHelper::TryParseRewarded("RewardedHint"), RewardedPlacements::RewardedHint);
    for (const char* name : {"", "FullscreenInterInsteadOfRewarded"})
        EXPECT_EQ(PlacementsHelper::TryParseRewarded(name), std::nullopt);
}

TEST(AdRulesTest, TheEntryOfAMediaSourceReplacesAllRules)
{
    const auto config = ReadRecord<AdvertisingConfig>(
        R"({"InterstitialIntervals":{"FirstShowLevel":20},"MediaSource":{"friend":{"BanerIntervals":{"FirstShowLevel":3}}}})");
    EXPECT_EQ(config.GetByMediaSource("").InterstitialIntervals.FirstShowLevel, 20);
    EXPECT_EQ(config.GetByMediaSource("friend").InterstitialIntervals.FirstShowLevel, 0);
    EXPECT_EQ(config.GetByMediaSource("friend").BanerIntervals.FirstShowLevel, 3);
}

TEST(AdRulesTest, TheGainOverAFloorIsAPercentage)
{
    BidfloorInfoPayload floor{.BaseRevenue = 2, .LoadedRevenue = 3};
    EXPECT_EQ(AdGameAnalyticsMapping::CalculateRevenueDiff(floor).ToDouble(), 50);
    floor.BaseRevenue = 0;
    EXPECT_EQ(AdGameAnalyticsMapping::CalculateRevenueDiff(floor).ToDouble(), 0);
}

TEST(AdRulesTest, RevenueIsKeptForAsManyLevelsAsTheLongestIntervalNeeds)
{
    Preferences preferences;
    RevenuePlayerSettings settings(preferences);
    RevenueLevelsInterbalsDataHandler levels(settings);
    const auto play = [&](const char* locale)
    {
        for (int level = 0; level <= 110; ++level)
        {
            levels.AddRevenue(locale, level, 0.25);
            EXPECT_EQ(levels.AddRevenue(locale, level, 0.75), 1);
        }
        levels.Flush(locale, 110);
    };
    play("de");
    EXPECT_EQ(levels.GetRevenueSum("de", 0, 110), 65);

    levels.ResizeFor({{.LevelStart = 10, .LevelsInterval = 100}});
    play("en");
    EXPECT_EQ(levels.GetRevenueSum("en", 11, 110), 100);
    EXPECT_EQ(levels.TryGetRevenue("de", 11), std::nullopt);
}
