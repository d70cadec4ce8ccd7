#include "ads/AdsRig.h"

namespace
{
class BannerAdsTest : public AdsFixture
{
protected:
    std::string TakeCommands() { return std::exchange(Mediation.BannerCommands, ""); }
};
}

TEST_F(BannerAdsTest, IsCreatedAgainOnlyForAnotherLocation)
{
    Start(AdDocuments::Packaged());
    Banner().Hide();
    EXPECT_EQ(Banner().State(), BannerStates::Initialized);
    Banner().Show("Level");
    Run(1);
    // The only load is part of the creation.
    EXPECT_EQ(TakeCommands(), "manual create load manual show ");

    Banner().Show("Final", {.extraShowParams = BannerExtraShowParams{.Width = 300}});
    EXPECT_EQ(Mediation.FindUnit(MediationFormat::Banner, AdDocuments::Unit("c1"))->Width, 300);
    Banner().Hide();
    Banner().Show("Level");
    Run(1);
    EXPECT_EQ(TakeCommands(), "show hide manual show ");

    Banner().Show("Level", {.Location = BannerLocation::TopCenter});
    Run(1);
    EXPECT_EQ(TakeCommands(), "destroy manual create load manual show ");
    EXPECT_EQ(Banner().State(), BannerStates::Showing);

    // The show command follows even if the creation has failed.
    Banner().Show("Level", {.Location = BannerLocation::None});
    Run(0.1);
    EXPECT_EQ(TakeCommands(), "destroy manual manual show load ");
}

TEST_F(BannerAdsTest, RefreshesByItsTimeOnScreenAndSoonerAfterFailures)
{
    Start(AdDocuments::Packaged());
    Banner().Show("Level");
    Run(48);
    Banner().Hide();
    Run(100);
    Banner().Show("Level");
    Switches.Fill["banner"] = 0;
    Run(150);
    EXPECT_EQ(Gaps("load", "c1"), (std::vector{160, 10, 20, 40, 60}));
    EXPECT_EQ(BannerCard, "cove");
}

TEST_F(BannerAdsTest, ARejectedUnitGivesWayToTheBuiltInOne)
{
    for (const bool isRefreshedByUs : {false, true})
    {
        AdConfiguration remote = AdDocuments::Packaged();
        remote.Banners->front()->LoadConfiguration->IsManualLoadEnabled = isRefreshedByUs;
        Switches.Error[AdDocuments::Unit("c1")] = -5603;
        MediationLog.clear();
        Start(AdDocuments::OtherUnits(), remote);
        Banner().Show("Level");
        // A failure without a reason does not count as a rejection.
        Mediation.Callbacks(MediationFormat::Banner).OnAdLoadFailed(AdDocuments::Unit("c1"), nullptr);
        Run(2);
        EXPECT_EQ(Times("strip", "c2").size(), 1u) << isRefreshedByUs;
        Controller->Dispose();
        Run(1);
    }
}

TEST_F(BannerAdsTest, ALoadThatAHideHasInterruptedIsTakenOverByTheNextShow)
{
    Switches.Late["loaded"] = 2;
    Start(AdDocuments::Packaged());
    Run(2);
    const auto requested = CollectEvents<AdRequestedPayload>();
    const auto loaded = CollectEvents<AdLoadedPayload>();
    Banner().Show("Level");
    Banner().Hide();
    Run(30);
    EXPECT_TRUE(loaded->empty());
    Banner().Show("Level");
    Run(5);
    EXPECT_TRUE(requested->size() == 1 && loaded->size() == 1 && Times("load", "c1").size() == 1);
    EXPECT_EQ(loaded->front().Status, AdLoadStatuses::Success);
}

TEST_F(BannerAdsTest, EachCreativeIsReportedWithItsOwnTrackingId)
{
    Start(AdDocuments::Packaged());
    const auto started = CollectEvents<AdStartedPayload>();
    const auto finished = CollectEvents<AdFinishedPayload>();
    Banner().Show("Level");
    Run(1);
    ClickBanner();
    Run(65);
    Banner().Hide();
    Run(1);
    Banner().Show("Level");
    Banner().Hide();
    Run(1);

    ASSERT_TRUE(started->size() == 2 && finished->size() == 2);
    EXPECT_NE(started->at(0).TrackingId, started->at(1).TrackingId);
    for (const size_t i : {0, 1})
    {
        EXPECT_EQ(finished->at(i).TrackingId, started->at(i).TrackingId);
        EXPECT_EQ(finished->at(i).AdditionalInfo->Success->AdReviewCreativeId, HouseCards[i]);
        EXPECT_EQ(finished->at(i).IsClicked, i == 0);
    }
    EXPECT_EQ(finished->front().DisplayDuration, 60);
}

TEST_F(BannerAdsTest, OneThatTheServiceRefreshesIsRevivedAfterAFailureWhileHiddenOrJustShown)
{
    Switches.Fill["banner"] = 0;
    Start(AdDocuments::WithEverythingElse());
    Banner().Show("Level");
    Run(5);
    EXPECT_EQ(TakeCommands(), "create load auto show manual load auto ");

    // When a load fails long after the banner was shown, the service takes care of it.
    Run(27);
    EXPECT_EQ(TakeCommands(), "load ");
    Banner().Hide();
    Mediation.LoadAd(MediationFormat::Banner, AdDocuments::Unit("c1"));
    Run(2);
    Banner().Show("Level");
    Run(2);
    EXPECT_EQ(TakeCommands(), "hide load manual load show auto ");
}
