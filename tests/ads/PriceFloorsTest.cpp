#include "ads/AdsRig.h"
#include "ads/selectors/BannerRevenueProvider.h"
#include "ads/selectors/FullscreenRevenueProvider.h"

namespace
{
class PriceFloorsTest : public AdsFixture
{
protected:
    // The floors in all requests of this format from now on, each followed by a space.
    std::shared_ptr<std::string> Floors(MediationFormat format)
    {
        const auto floors = std::make_shared<std::string>();
        Mediation.OnLogEntry.Add(
            [floors, format, &mediation = Mediation](const MediationLogEntry& entry)
            {
                if (const auto* unit = mediation.FindUnit(format, entry.AdUnit); unit && entry.What == "load")
                    *floors += unit->Parameters.at(LocalMediation::FloorKey) + " ";
            });
        return floors;
    }
};
}

TEST_F(PriceFloorsTest, TheFloorFallsWithEachRequestWithoutAnAdButNotUnderItsMinimum)
{
    FullscreenSelectorConfiguration configuration = *AdDocuments::WithSelectors().Selectors->Reward;
    configuration.Revenue->MinRevenue = Decimal::Parse("0.011");
    FullscreenRevenueProvider floors;
    floors.Initialize(configuration);
    floors.IncrementAttempt();
    EXPECT_EQ(floors.Attempt(), 0);
    floors.SetBaseRevenue(Decimal::Parse("0.01"));
    for (const char* expected : {"0.015", "0.012", "0.011", "0.011"})
    {
        EXPECT_EQ(floors.GetTargetRevenue().ToString(), expected);
        floors.IncrementAttempt();
    }
}

TEST_F(PriceFloorsTest, EachUnitHasToBeatTheLastAdAndTheCountGoesOnFromUnitToUnit)
{
    Switches.Price["rewarded"] = 0.01;
    const auto floors = Floors(MediationFormat::Rewarded);
    Launch(AdDocuments::WithSelectors());
    const auto loaded = CollectEvents<AdLoadedPayload>();
    Run(60);
    EXPECT_EQ(*floors, "1.000 15.000 12.000 10.000 10.000 ");

    std::erase_if(*loaded, [](const AdLoadedPayload& load) { return load.AdType != AdFormat::Reward; });
    const BidfloorInfoPayload& search = *loaded->at(3).BidfloorInfo;
    EXPECT_FALSE(loaded->front().BidfloorInfo->IsBidfloorApplied);
    EXPECT_TRUE(search.IsBidfloorApplied && search.CallNumber == 2 && search.BidfloorLatency > 15);
    EXPECT_EQ(search.BidfloorId, loaded->at(1).BidfloorInfo->BidfloorId);
    EXPECT_NE(search.BidfloorId, loaded->at(4).BidfloorInfo->BidfloorId);

    Controller->Dispose();
    const auto* unit = Mediation.FindUnit(MediationFormat::Rewarded, AdDocuments::Unit("b1"));
    EXPECT_EQ(unit->Parameters.at(LocalMediation::FloorKey), "null");
}

TEST_F(PriceFloorsTest, TheMostExpensiveAdIsShownFirst)
{
    // Each unit that is asked pays more than the one before, whatever their order.
    Mediation.OnLogEntry.Add(
        [&prices = Switches.Price](const MediationLogEntry& entry)
        {
            if (entry.What == "load" && entry.AdUnit[14] == 'b' && !prices.contains(entry.AdUnit))
                prices.emplace(entry.AdUnit, 0.01 * (1 << prices.size()));
        });
    Start(AdDocuments::WithSelectors());
    Run(20);
    Switches.Fill["rewarded"] = 0;
    const auto finished = CollectEvents<AdFinishedPayload>();
    for (const char* price : {"0.04", "0.02", "0.01"})
    {
        EXPECT_TRUE(Watch(Videos()).IsRewardReceived);
        EXPECT_EQ(finished->back().Revenue.ToString(), price);
    }
    EXPECT_EQ(Watch(Videos()).End, AdShowEnd::NoReady);
    Switches.Fill["rewarded"] = 1;
    Run(10);
    EXPECT_TRUE(Videos().IsReady());
}

TEST_F(PriceFloorsTest, ARejectedUnitIsLeftAndTheSearchEndsWhenNoneRemains)
{
    Switches.Price["rewarded"] = 0.01;
    Switches.Error = {{"interstitial", -5603}, {AdDocuments::Unit("b1"), -5603}, {AdDocuments::Unit("b3"), -5603}};
    Start(AdDocuments::WithSelectors());
    Run(100);
    EXPECT_TRUE(Videos().IsReady());
    // At most once before the library returns to the same built-in document, and once after that.
    for (const char* unit : {"a1", "a2", "a3", "b1", "b3"})
        EXPECT_TRUE(Times("load", unit).size() == 1 || Times("load", unit).size() == 2) << unit;
    EXPECT_EQ(Queues.CountWaits(), 0);
}

TEST_F(PriceFloorsTest, UnitsWithoutAdsAreRetriedLessOftenAndDoNotBlockTheOthers)
{
    Switches.Price["rewarded"] = 0.01;
    Switches.Fill["rewarded"] = 0;
    Start(AdDocuments::WithSelectors());
    // They are asked again after 5, 10, 20, 40 and then every 60 seconds.
    Run(1200);
    for (const char* unit : {"b1", "b2", "b3"})
        EXPECT_NEAR(double(Times("load", unit).size()), 23, 1) << unit;

    // It does not matter which of the units has an ad.
    for (const char* unit : {"b1", "b2", "b3"})
    {
        Switches.Fill = {{"rewarded", 0}, {AdDocuments::Unit(unit), 1}};
        Start(AdDocuments::WithSelectors());
        Run(4);
        EXPECT_TRUE(Videos().IsReady()) << unit;
    }
}

TEST_F(PriceFloorsTest, WhenOneUnitRunsOutOfAdsTheOthersAreAskedHoweverOftenTheyHaveFailed)
{
    Switches.Price["rewarded"] = 0.01;
    Switches.Fill["rewarded"] = 0;
    Start(AdDocuments::WithSelectors());
    Run(1200);
    for (const char* unit : {"b1", "b2", "b3", "b1"})
    {
        Switches.Fill = {{"rewarded", 0}, {AdDocuments::Unit(unit), 1}};
        Run(65);
        EXPECT_TRUE(Videos().IsReady()) << unit;
        Switches.Fill = {{"rewarded", 0}};
        Watch(Videos());
    }
}

TEST_F(PriceFloorsTest, TheBannerLearnsItsFloorAndKeepsItForTheNextStart)
{
    Switches.Price["banner"] = 0.002;
    const auto floors = Floors(MediationFormat::Banner);
    Start(AdDocuments::WithSelectors());
    Banner().Show("Level");
    Run(200);
    EXPECT_EQ(*floors, "null null null 2.2000 2.0000 ");

    Controller->Dispose();
    Run(1);
    floors->clear();
    Start(AdDocuments::WithSelectors());
    Banner().Show("Level");
    Run(15);
    EXPECT_EQ(*floors, "2.2000 2.0000 ");
}

TEST_F(PriceFloorsTest, ARejectedBannerWithAFloorReplacesItselfFromInsideItsLoop)
{
    AdConfiguration builtIn = AdDocuments::Packaged();
    builtIn.Banners = AdDocuments::OtherUnits().Banners;
    Switches.Error[AdDocuments::Unit("c1")] = -5603;
    Start(builtIn, AdDocuments::WithSelectors());
    Banner().Show("Level");
    Run(1);
    EXPECT_TRUE(Times("strip", "c2").size() == 1 && Banner().State() == BannerStates::Showing);
}

TEST_F(PriceFloorsTest, TheLearntFloorIsTheMedianOrTheMeanWithoutTheExtremes)
{
    BannerSelectorConfiguration configuration = *AdDocuments::WithSelectors().Selectors->Banner;
    const auto learn = [&](const char* unit, std::initializer_list<const char*> prices)
    {
        BannerRevenueProvider floors(Saved, unit, configuration);
        for (const char* price : prices)
            floors.OnLoadSuccess(Decimal::Parse(price));
        return floors.StartRevenue().ToString();
    };
    EXPECT_EQ(learn("u", {"0.01", "0.03"}), "0");
    EXPECT_EQ(learn("u", {"0.02"}), "0.02");
    EXPECT_EQ(Saved.GetString("sb_banner_state_u"), R"({"Data":[0.03,0.02,0.0],"Count":2,"Capacity":3})");
    EXPECT_EQ(learn("u", {"0.05"}), "0.03");

    for (const char* damaged : {"{", R"({"Data":[1e300,1e300],"Count":2,"Capacity":3})", R"({"Count":9,"Capacity":1})"})
    {
        Saved.SetString("sb_banner_state_u", damaged);
        EXPECT_EQ(learn("u", {"0.5", "0.5"}), "0.03") << damaged;
    }

    configuration.RevenueAggregation = RevenueAggregation::Average;
    configuration.MinimumRequestCount = 4;
    EXPECT_EQ(learn("v", {"0.01", "0.02", "0.03", "0.10"}), "0.025");
    Saved.SetFloat("sb_banner_last_success_revenue_floor", 12.3456f);
    EXPECT_EQ(learn("w", {}), "0.0123456001281738");

    // A reset only removes the unit's own entries.
    BannerRevenueProvider(Saved, "v", configuration).Reset();
    EXPECT_FALSE(Saved.HasKey("sb_banner_state_v"));
    EXPECT_EQ(learn("v", {}), "0.0123456001281738");
}
