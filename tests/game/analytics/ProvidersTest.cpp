#include "ads/AdFormat.h"
#include "game/advertising/AdsPlayerSettings.h"
#include "game/analytics/ads/AdCreativeAnalyticsTracker.h"
#include "game/analytics/ads/AdEventSinks.h"
#include "game/analytics/aggregators/AnalyticsAggregator.h"
#include "game/analytics/AnalyticEventsRemoteConfig.h"
#include "game/analytics/AnalyticsFixture.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/attribution/ConversionDataUserProperty.h"
#include "game/analytics/providers/AppsFlyerAnalyticsProvider.h"
#include "game/analytics/providers/UserDeviceAnalytics.h"
#include "game/analytics/PurchaseReport.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"
#include "services/analytics/AppMetrics.h"
#include "services/analytics/CloudAnalytics.h"

namespace
{
using ProvidersTest = AnalyticsFixture;

struct FailingProvider : SilentAnalyticsProvider
{
    bool FailsToStart = false;
    bool FailsLater = false;
    int Events = 0;

    using SilentAnalyticsProvider::TrackEvent;
    TypeId Class() const override { return TypeIdOf<FailingProvider>(); }
    void Initialize() override
    {
        if (FailsToStart)
            throw InvalidState("no start");
    }
    void TrackEvent(const std::string& name) override
    {
        if (++Events && FailsLater)
            throw InvalidState(name);
    }
};
}

TEST_F(ProvidersTest, WhatTheSplashReportsArrivesOnceAndInOrder)
{
    Launch([](Preferences& saved) { saved.SetInt("_AnalyticsLogAnalytics", 1); });
    ASSERT_FALSE(Analytics().GetAppMetrica());
    Analytics().TrackEvent("early_a");
    Analytics().TrackEventTargeted("early_b", {TypeIdOf<AppsFlyerAnalyticsProvider>()});
    Analytics().TrackAppMetricaEvent("early_lost", {});
    Analytics().TrackEvent("early_c", "key", 3);
    EXPECT_EQ(Holding(Calls, "early_"), Lines());
    Player.Run(3);
    Analytics().Initialize();
    Analytics().TrackEvent("early_d");

    const Lines calls = TakeCalls();
    EXPECT_EQ(
        Holding(calls, "metrics activate"),
        Lines{"metrics activate crashes=True session=60 location=False update=False"});
    EXPECT_EQ(Holding(calls, "metrics profile"), Lines());
    Lines early = Holding(calls, " early_");
    std::erase_if(early, [](const std::string& call) { return call.find("early_exp") != call.npos; });
    EXPECT_EQ(
        early, (Lines{
                   "cloud event early_a", "metrics event early_a", R"(cloud event early_c {"key":3})",
                   R"(metrics event early_c {"key":3})", "cloud event early_d", "metrics event early_d"}));
    EXPECT_EQ(
        Holding(Log, "early_b"),
        Lines{R"([DebugAnalytics] LogAppEvent({"logEvent":"early_b"}), Tragets: AppsFlyerAnalyticsProvider)"});
    // The log also has everything that the game itself has reported, except what goes straight to the app metrics.
    for (const AnalyticsEvent& event : Reports().Events())
    {
        if (event.Name == "install_referrer_info")
            continue;
        EXPECT_EQ(
            int(Holding(Holding(Log, "LogAppEvent"), "\":\"" + event.Name + "\"").size()), Reports().Count(event.Name))
            << event.Name;
    }
}

TEST_F(ProvidersTest, EachGetsWhatItMayHave)
{
    Start();
    AppAnalytics& analytics = Analytics();
    analytics.TrackEvent("a", {{"text", "x"}, {"real", 0.5f}, {"whole", 2}});
    analytics.TrackEvent("b", {{"text", "x"}, {"short", 0.1f}, {"flag", true}});
    analytics.TrackEvent("sessions_count_5");
    analytics.TrackEvent("level_completed", {{"none", {}}, {"flag", true}, {"real", 1.5}});
    analytics.TrackEvent("level_completed_x");
    analytics.TrackProperty("no_ads_enabled", true);
    analytics.TrackPropertyCounter("total_hint_4_use", 2);
    analytics.TrackProgressionStart(3, 12);
    analytics.TrackCoinResourceSink(5, "use_hint", "level_1");
    EXPECT_EQ(
        TakeCalls(),
        (Lines{
            R"(cloud event a {"text":"x","real":0.5,"whole":2})",
            R"(metrics event a {"text":"x","real":0.5,"whole":2})", "cloud event b",
            R"(metrics event b {"text":"x","short":0.1,"flag":true})", "cloud event sessions_count_5",
            "metrics event sessions_count_5", R"(attribution event sessions_count_5 {"":""})",
            "cloud event level_completed", R"(metrics event level_completed {"none":null,"flag":true,"real":1.5})",
            R"(attribution event level_completed {"none":"","flag":"True","real":"1.5"})",
            "cloud event level_completed_x", "metrics event level_completed_x", "metrics set no_ads_enabled true",
            "cloud set total_hint_4_use 2", "metrics count total_hint_4_use 2",
            R"(cloud event level_start {"level_name":"pack_3_level_12"})",
            R"(metrics event level_start {"level_name":"pack_3_level_12"})"}));

    AppsFlyerAnalyticsProvider& attribution = *analytics.GetAppsFlyer();
    attribution.UpdatePermittedEventsList({{"new"}}, JsonConfigVersion("9.3"));
    attribution.UpdatePermittedEventsList({{"old"}}, JsonConfigVersion("9.2"));
    EXPECT_TRUE(attribution.IsEventAvailable("new"));
    EXPECT_FALSE(attribution.IsEventAvailable("old") || attribution.IsEventAvailable("level_completed"));
}

TEST_F(ProvidersTest, WithoutTheCloudOnlyTheAppMetricsHearAnything)
{
    World.Reset(Json::Parse(R"({"broken":"cloud"})"));
    Start();
    Analytics().TrackEvent("level_completed");
    Analytics().TrackProgressionStart(1, 1);
    Analytics().TrackProgressionComplete(1, 1, 1, 1, 1, 1);
    EXPECT_EQ(TakeCalls(), Lines{"metrics event level_completed"});
}

TEST_F(ProvidersTest, RevenueComesFromTheDigitsOfThePrice)
{
    Start();
    const auto revenueOf = [&](const char* price, const char* receipt)
    {
        Analytics().TrackIAP({.LocalPrice = price, .Currency = "EUR", .Receipt = receipt}, "shop");
        return Holding(TakeCalls(), "revenue").at(0);
    };
    EXPECT_EQ(revenueOf("4.02", ""), "metrics revenue 4020000 EUR");
    EXPECT_EQ(revenueOf("1.2345675", "no receipt"), "metrics revenue 1234567 EUR");
    EXPECT_EQ(
        revenueOf("120", R"({"Payload":"{\"Json\":\"data\",\"Signature\":\"sign\"}"})"),
        "metrics revenue 120000000 EUR data sign");
}

TEST_F(ProvidersTest, OneThatFailsLeavesTheOthersAlone)
{
    FailingProvider never, later, sound;
    never.FailsToStart = later.FailsLater = true;
    AnalyticsAggregator aggregator({&never, &later, &sound});
    aggregator.Track(AnalyticsCall::Event("too early"));
    aggregator.Initialize();
    aggregator.Track(AnalyticsCall::Event("one"));
    aggregator.Track(AnalyticsCall::Event("two"));
    EXPECT_EQ(std::tuple(never.Events, later.Events, sound.Events), std::tuple(0, 2, 2));
    EXPECT_EQ(ExceptionLog::Entries(), (Lines{"FailingProvider: no start", "FailingProvider: one"}));
    ExceptionLog::Clear();
}

TEST_F(ProvidersTest, TheDeviceKeepsItsIdAndRegistersOnce)
{
    Launch();
    Player.Run(3);
    const std::string id = Get<UserDeviceAnalytics>().AppmetricaDeviceId;
    EXPECT_EQ(
        Holding(Calls, "am_device_id"), (Lines{
                                            "cloud set am_device_id " + id, "metrics set am_device_id \"" + id + "\"",
                                            "crashes key am_device_id " + id}));
    Get<LocalMessaging>().SendToken("token-1");
    Get<LocalMessaging>().SendToken("token-2");
    EXPECT_EQ(Holding(Calls, "uninstall-token").size(), 1u);
    EXPECT_EQ(Holding(Log, "token-"), Lines());
    Player.RunFrame();

    Restart();
    EXPECT_EQ(Get<UserDeviceAnalytics>().AppmetricaDeviceId, id);
    EXPECT_EQ(Reports().Count("_rc_fetched"), 1);
    EXPECT_EQ(Holding(Calls, "messaging"), Lines());
}

TEST_F(ProvidersTest, ANewMediaSourceFetchesTheConfigurationAgain)
{
    Start();
    Player.Run(2);
    EXPECT_EQ(Reports().Properties().At("ms_media_source").AsText(), "Organic");
    EXPECT_EQ(Analytics().GetMediaSource(), "Organic");
    const int fetches = Reports().Count("_rc_fetched");
    int changes = 0;
    Get<GlobalEventManager>().OnMediaSourceChanged.Add([&](const std::string&) { ++changes; });
    for (int twice = 0; twice < 2; ++twice)
        Get<ConversionDataUserProperty>().SendConversionProperty(
            {ConversionPropertyType::MediaSource, "postcards"}, Get<AnalyticsPlayerSettings>().MediaSource);
    Player.Run(0.9);
    EXPECT_EQ(Reports().Count("_rc_fetched"), fetches);
    Player.Run(1);
    EXPECT_EQ(
        std::tuple(Reports().Count("_rc_fetched"), Reports().Count("_ms_af_received"), changes),
        std::tuple(fetches + 1, 1, 1));
    EXPECT_EQ(Analytics().GetMediaSource(), "postcards");
}

TEST_F(ProvidersTest, TimeOfflineIsReportedOnReturn)
{
    Start();
    World.Hardware().IsConnected = false;
    Player.Run(60);
    World.Hardware().IsConnected = true;
    Player.Run(30);
    ASSERT_EQ(Reports().Count("offline_time"), 1);
    EXPECT_EQ(Reports().FindEvent("offline_time")->Parameters.At("value").AsInt(), 60);
}

TEST_F(ProvidersTest, ReportsAboutAdvertisementsWaitAndSpareTheAppMetricsTheBanners)
{
    Start();
    AppAnalitycsSendEventProvider metrics(Get<IAppMetrics>());
    CachedAnalitycsSendEventProvider sink({&metrics});
    const Json banner = Json::Parse(R"({"ad_type":"banner"})");
    sink.SendEvent("ad_loaded", banner);
    sink.SendEvent("ad_started", banner);
    sink.SendEvent("ad_finished", Json::Object());
    sink.SendEvent("ad_finished", Json::Parse(R"({"ad_type":"rewarded"})"));
    EXPECT_EQ(TakeCalls(), Lines());
    sink.OnAnalitycsInitialized(true);
    EXPECT_EQ(
        TakeCalls(), (Lines{
                         R"(metrics event ad_started {"ad_type":"banner"})",
                         R"(metrics event ad_finished {"ad_type":"rewarded"})"}));
}

TEST_F(ProvidersTest, TheAdvertisementBehindWhichTheGameEndedIsReportedOnce)
{
    Start();
    auto& tracker = Get<AdCreativeAnalyticsTracker>();
    tracker.OnAdLoaded({AdFormat::Reward, true, "unit", "house", "card"});
    tracker.OnAdLoaded({AdFormat::Reward, false, "failed"});
    tracker.OnAdStarted(AdFormat::Reward, "Store");
    Get<AdsPlayerSettings>().LastShowCreativeType = AdCreativeType::Rewarded;
    Player.SetPaused(true);
    Player.Kill();
    Restart();
    ASSERT_EQ(Reports().Count("last_creative_info"), 1);
    EXPECT_EQ(
        Reports().FindEvent("last_creative_info")->Parameters.Write(),
        R"({"adUnitIdentifier":"unit","adFormat":"REWARDED","networkName":"house","networkPlacement":"",)"
        R"("placement":"Store","creativeIdentifier":"card"})");
    Restart();
    EXPECT_EQ(Reports().Count("last_creative_info"), 0);
}
