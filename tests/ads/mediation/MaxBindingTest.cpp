#include "ads/bidding/AmazonCustomNetworkAdapter.h"
#include "ads/blocker/AppHarbrAdBlocker.h"
#include "ads/configuration/AdSettings.h"
#include "ads/mediation/MaxMappers.h"
#include "ads/mediation/MaxSdkCommands.h"
#include "ads/mediation/MaxSdkHandlers.h"
#include "base/json/Records.h"
#include "services/ads/LocalAdBlocker.h"
#include "services/ads/LocalHeaderBidding.h"
#include "services/ads/MediationFixture.h"

#include <cmath>

class MaxBindingTest : public MediationFixture
{
protected:
    void Hide(const std::string& unit) { Mediation.Callbacks(MediationFormat::Rewarded).OnAdHidden(unit, nullptr); }

    MaxCallbackRegistry Registry{Mediation, Queues.MainThread(), Time};
    const AdSettings Settings{
        "user",
        5,
        60,
        ReadRecord<AdConfiguration>(
            R"({"Rewards":[{"AdUnitConfiguration":{"AdUnit":"00000000000000b1"}},
                           {"AdUnitConfiguration":{"AdUnit":"00000000000000b2"}}],
                "Banners":[{"AdUnitConfiguration":{"AdUnit":"00000000000000c1"}}]})"),
        std::nullopt,
        ""};
};

TEST_F(MaxBindingTest, AHandlerReceivesOnlyCallbacksOfItsOwnUnitAndBeforeTheNextUpdates)
{
    Registry.Rewarded()->AdHidden.Add([](const std::string&, const MediationAdPtr&) { throw InvalidState("broken"); });
    MaxFullscreenHiddenHandler handler(Registry.Rewarded(), VideoUnit);
    const auto hidden = handler.AwaitResult({});

    Hide("00000000000000B1");
    Registry.Rewarded()->IgnoreService.DisableCallback("AdHidden");
    Hide(VideoUnit);
    Registry.Rewarded()->IgnoreService.EnableCallback("AdHidden");
    Step();
    Hide(VideoUnit);
    Registry.Dispose();
    EXPECT_FALSE(hidden.IsEnded());
    Step();
    EXPECT_TRUE(hidden.IsEnded());
    EXPECT_THROW(Registry.Rewarded(), InvalidState);
}

TEST_F(MaxBindingTest, ARepeatedLoadFailureIsDroppedOnce)
{
    int64_t now = 0;
    LoadFailedDeduplicator failures(1000, [&now] { return now; });
    const MediationError noFill{.Code = 204};
    const MediationError other{.Code = 204, .Message = "other"};
    const struct
    {
        int64_t Time;
        const char* Unit;
        const MediationError* Error;
        bool IsDuplicate;
    } cases[] = {
        {0, "a", &noFill, false},    {0, "b", &noFill, false},    {1000, "a", &noFill, true},
        {1000, "a", &noFill, false}, {2001, "a", &noFill, false}, {2001, "a", &other, false},
        {2001, "a", &noFill, false}, {2001, "a", nullptr, false}, {2001, "a", &noFill, true},
    };
    for (const auto& step : cases)
    {
        now = step.Time;
        EXPECT_EQ(failures.IsDuplicate(step.Unit, step.Error), step.IsDuplicate) << &step - cases;
    }
}

TEST_F(MaxBindingTest, InvalidPricesAndBannerLocationsAreRefused)
{
    EXPECT_EQ(MaxAdInfoMapper::ToRevenue(0.000123).ToString(), "0.000123");
    for (const double revenue : {-0.01, double(NAN), double(INFINITY)})
        EXPECT_EQ(MaxAdInfoMapper::ToRevenue(revenue).ToString(), "0");

    const MaxAdUnit unit{Mediation, MediationFormat::Banner, BannerUnit};
    EXPECT_THROW(unit.CreateBanner({{.Location = BannerLocation::None}}), RangeError);
    const LocalMediation::Unit& banner = *Mediation.FindUnit(MediationFormat::Banner, BannerUnit);
    EXPECT_FALSE(banner.IsCreated);

    unit.CreateBanner({{.Location = BannerLocation::None, .UseCoordinates = true, .Position = {3, 4}}, "Level"});
    unit.ShowBanner({.Placement = "Final"});
    EXPECT_EQ(std::get<Vec2>(banner.Position), (Vec2{3, 4}));
    EXPECT_EQ(banner.Parameters.at("adaptive_banner"), "true");
    EXPECT_TRUE(banner.IsShown && banner.Placement == "Final" && !banner.Width && !banner.Background);
}

TEST_F(MaxBindingTest, EachUnitGetsThePreBidThatFitsTheDevice)
{
    const auto answer = [&](MediationFormat format, const char* unit, const char* key)
    { return std::any_cast<LocalHeaderBidding::Answer>(Mediation.FindUnit(format, unit)->LocalParameters.at(key)); };
    Hardware.ScreenWidth = 1536;
    Hardware.ScreenHeight = 2048;
    LocalHeaderBidding bidding(Hardware);
    AmazonCustomNetworkAdapter adapter({"app", "narrow", "wide", "card", "", "video"}, bidding, Mediation);
    adapter.InitializeBeforeMediation(Settings);
    adapter.InitializeAfterMediation(Settings);
    Run(0.1);
    EXPECT_EQ(answer(MediationFormat::Banner, BannerUnit, "amazon_ad_response").Width, 728);
    EXPECT_EQ(answer(MediationFormat::Rewarded, "00000000000000b2", "amazon_ad_response").SlotId, "video");

    Hardware.IsConnected = false;
    adapter.InitializeAfterMediation(Settings);
    Run(0.1);
    EXPECT_EQ(answer(MediationFormat::Rewarded, VideoUnit, "amazon_ad_error").Height, 480);
}

TEST_F(MaxBindingTest, TheBlockerStartsOnceAndABlockedBannerIsNeverSeen)
{
    LocalAdBlocker service(Mediation);
    const AppHarbrSettings settings{
        .Enabled = true,
        .InitializationTimeoutSec = 1,
        .EnabledAdTypes = {"BANNER"},
        .DebugInfo = AppHarbrDebugInfo{.BlockDomains = {"cove.invalid", "reef.invalid"}}};
    AppHarbrAdBlocker blocker(settings, service, Queues.MainThread());
    int incidents = 0;
    blocker.OnShouldLoadNewAd.Add([&incidents](const AdBlockedDTO&) { ++incidents; });
    const auto first = blocker.InitializeAsync(Settings);
    const auto second = blocker.InitializeAsync(Settings);
    Run(0.2);
    EXPECT_TRUE(first.Result() && second.Result());

    Mediation.CreateBanner(BannerUnit, MediationBannerPosition::BottomCenter);
    Mediation.ShowBanner(BannerUnit);
    Mediation.LoadAd(MediationFormat::Rewarded, VideoUnit);
    Run(2);
    EXPECT_EQ(incidents, 1);
    EXPECT_EQ(Presenter.BannerCard, "");
    EXPECT_TRUE(Mediation.IsAdReady(MediationFormat::Rewarded, VideoUnit));
    EXPECT_EQ(Queues.CountWaits(), 0);
}
