#include "base/files/WholeFile.h"
#include "base/text/Split.h"
#include "engine/resources/ResourceFolder.h"
#include "game/advertising/AdPlacements.h"
#include "game/analytics/AnalyticEventsRemoteConfig.h"
#include "game/analytics/AnalyticsFixture.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/EveryReport.h"
#include "game/analytics/providers/AppsFlyerAnalyticsProvider.h"
#include "game/analytics/PurchaseReport.h"
#include "game/levels/GameType.h"
#include "game/levels/HintType.h"
#include "game/play/GameLevelController.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/player/PlayerSettings.h"

namespace
{
using VocabularyTest = AnalyticsFixture;
}

// The names are a contract with the services. After an intended change, copy them from the file that the failed test
// writes.
TEST_F(VocabularyTest, EveryReportReadsAsAgreed)
{
    Start([](Preferences& saved) { saved.SetInt("_AnalyticsLogAnalytics", 1); });
    Preferences& saved = Get<Preferences>();
    saved.SetString(
        "_NotificationsAnalyticsInfo",
        R"({"Day_1_2":{"notificationId":"reminder","intervalType":202,"isLockTime":true,"scheduledTime":"18:00:00"}})");
    saved.SetString("ad_LastBannerInfo", R"({"NetworkName":"house"})");
    Player.SetDate(DateTime(2026, 3, 1, 18, 30).Ticks());
    Device& device = World.Hardware();
    std::tie(device.Model, device.GraphicsName, device.ProcessorType, device.OperatingSystem) =
        std::tuple("model", "graphics", "processor", "system");
    std::tie(device.SystemMemorySize, device.GraphicsMemorySize, device.ScreenWidth, device.ScreenHeight) =
        std::tuple(1, 2, 3, 4);
    Analytics().GetAppsFlyer()->UpdatePermittedEventsList({.AppsFlyerMultiEventsList = {""}}, JsonConfigVersion("99"));
    Analytics().UpdateWaterfallLatencyCache("Interstitial", 120);
    Analytics().UpdateWaterfallLatencyCache("Rewarded", 340);
    const WithServices withServices = [&](const std::function<void()>& report)
    {
        TakeCalls();
        report();
        for (const std::string& call : TakeCalls())
            Log.push_back("[DebugAnalytics]   " + call);
    };
    MakeReportsOfPlay(Analytics(), *Get<GameLevelController>().Level(), withServices);
    MakeReportsAroundPlay(Analytics(), *Get<GameLevelController>().Level(), withServices);

    const std::string version =
        Get<RemoteConfigService>().RegisteredConfigs().At("advertising_config")->Version()->ToString();
    std::string text;
    for (const std::string& line : Holding(Log, "[DebugAnalytics] "))
    {
        const bool namesVersion = line.find("_ms_lvl_11_config") != line.npos;
        text += (namesVersion ? Replace(line, version, "version") : line).substr(line.find(' ') + 1) + "\n";
    }
    const std::string agreed =
        ReadWholeFile(ResourceFolder() / "journeys/../game/analytics/vocabulary.txt").value_or("");
    if (text != agreed)
        WriteWholeFile(ResourceFolder().parent_path() / "vocabulary.txt", text);
    EXPECT_TRUE(text == agreed) << "diff tests/game/analytics/vocabulary.txt build/test/vocabulary.txt";
}

TEST_F(VocabularyTest, OnlyTheHighestMilestoneThatWasPassedIsReported)
{
    Start();
    for (int shown = 1; shown <= 26; ++shown)
    {
        Analytics().TrackInterstitialShown();
        EXPECT_EQ(
            Reports().Count(Format("ad_show_interstitial_{0}", shown)),
            shown == 2 || shown == 5 || shown == 10 || shown == 20);
    }
    // A save from the cloud restores the counts, but not what was reported about them.
    Get<AnalyticsPlayerSettings>().SetSnapshot({16, 24, 0, 9});
    for (int twice = 0; twice < 2; ++twice)
    {
        Analytics().TrackSessionCount();
        Analytics().TrackBannerShown();
        Analytics().TrackRewardedVideoFinished(
            twice ? RewardedPlacements::Store : RewardedPlacements::StoreCoinsInShop);
    }
    for (const char* name : {"sessions_count_15", "ad_banner_shown_25", "rewarded_video_finished_10", "resourceSource"})
        EXPECT_EQ(Reports().Count(name), 1) << name;
    for (const char* name : {"sessions_count_5", "sessions_count_10", "rewarded_video_finished_5"})
        EXPECT_EQ(Reports().Count(name), 0) << name;
}

TEST_F(VocabularyTest, EachDayOfReturnIsReportedOnce)
{
    Start();
    const auto returnAfter = [&](double days)
    {
        Player.SetDate(DateTime(2026, 3, 1, 18, 31).AddDays(days).Ticks());
        Restart();
        Lines reported;
        for (const AnalyticsEvent& event : Reports().Events())
            if (event.Name.starts_with("Retention_"))
                reported.push_back(event.Name.substr(10) + " after " + event.Parameters.At("prev_day").Write());
        return Join(reported, ", ");
    };
    EXPECT_EQ(returnAfter(0.9), "");
    EXPECT_EQ(returnAfter(1), "1 after 1");
    EXPECT_EQ(returnAfter(10), "2 after 2, 3 after 2, 4 after 2, 5 after 2, 6 after 2, 7 after 2, 10 after 2");
    EXPECT_EQ(returnAfter(10.1), "");
}

TEST_F(VocabularyTest, PurchasesAddUp)
{
    Start();
    const struct
    {
        PurchaseReport Purchase;
        int Cents;
        int Dollars;
        const char* Type;
    } steps[] = {
        {{.PriceUsd = 0}, 0, 0, "None"},
        {{.PriceUsd = 2.5f}, 250, 2, "Minnow"},
        {{.ProductType = StoreProductType::Sale, .PriceUsd = 1, .OldPriceUsd = 47.49f}, 4999, 49, "Minnow"},
        {{.PriceUsd = 0.01f}, 5000, 49, "Dolphin"},
        {{.PriceUsd = 150}, 20000, 199, "Whale"}};
    for (const auto& step : steps)
    {
        Analytics().TrackIAP(step.Purchase, "shop");
        EXPECT_EQ(Get<AnalyticsPlayerSettings>().SpendTotalUsd.Get(), step.Cents);
        EXPECT_EQ(Reports().Properties().At("spend_total_usd").AsInt(), step.Dollars);
        EXPECT_EQ(Reports().Properties().At("purchaser_type").AsText(), step.Type);
    }
    EXPECT_EQ(Reports().Properties().At("spend_sale_usd").AsInt(), 47);
    EXPECT_EQ(Reports().Count("iap"), 5);
}

TEST_F(VocabularyTest, RevenueIsReportedWhenItPassesAThreshold)
{
    Start();
    const auto earn = [&](double before, double revenue)
    {
        Get<AnalyticsPlayerSettings>().RevenueTotal = before;
        Analytics().TrackRevenueEvent(revenue);
        return Holding(TakeCalls(), "cloud event");
    };
    EXPECT_EQ(earn(0, 0.05), Lines());
    EXPECT_EQ(earn(0.05, 2), (Lines{"cloud event ad_revenue_10_cents", "cloud event ad_revenue_1_usd"}));
    // A sum that exactly reaches a threshold is not reported, neither then nor when it rises further.
    EXPECT_EQ(earn(0.5, 0.5), Lines());
    EXPECT_EQ(earn(1, 0.5), Lines());
}

TEST_F(VocabularyTest, ARefusedArgumentCostsOnlyItsReport)
{
    Start();
    for (int twice = 0; twice < 2; ++twice)
    {
        Analytics().TrackBonusWordsCollectEvent(GameType::None);
        Analytics().TrackClickHint(40, HintType::Hint4, 1);
        EXPECT_TRUE(Get<PlayerSettings>().TryChangeCoinsCount(5, Json::Object()));
    }
    EXPECT_EQ(TakeCalls(), Lines());
    EXPECT_EQ(ExceptionLog::Entries().size(), 3u);
    ExceptionLog::Clear();
}
