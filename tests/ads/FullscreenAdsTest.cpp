#include "ads/AdsRig.h"
#include "ads/providers/ILoadService.h"
#include "base/json/Records.h"

namespace
{
using FullscreenAdsTest = AdsFixture;
}

TEST_F(FullscreenAdsTest, AVideoEndsOnceEvenIfEventsAreLostLateOrRepeated)
{
    struct Case
    {
        const char* Switches;
        AdShowEnd End;
        int Seconds;
    };
    Start(AdDocuments::Packaged());
    for (const auto& [switches, end, seconds] : std::vector<Case>{
             {"{}", AdShowEnd::Success, 0},
             {R"({"twice":["reward","hidden"]})", AdShowEnd::Success, 0},
             {R"({"viewer":"skip"})", AdShowEnd::SuccessNoReward, 2},
             {R"({"lose":["reward"]})", AdShowEnd::SuccessNoReward, 2},
             {R"({"lose":["hidden"]})", AdShowEnd::Success, 2},
             {R"({"late":{"reward":1}})", AdShowEnd::Success, 1},
             {R"({"late":{"reward":5}})", AdShowEnd::SuccessNoReward, 2},
             {R"({"late":{"reward":9},"lose":["hidden"]})", AdShowEnd::Timeout, 10},
             {R"({"lose":["reward","hidden"]})", AdShowEnd::Timeout, 10},
             {R"({"showFails":true})", AdShowEnd::Failure, 0},
         })
    {
        Switches.Change(Json::Parse(R"({"viewer":"watch","lose":[],"twice":[],"late":{},"showFails":false})"));
        Switches.Change(Json::Parse(switches));
        const double begin = PlayTime;
        EXPECT_EQ(Watch(Videos()).End, end) << switches;
        EXPECT_EQ(int(PlayTime - begin), seconds) << switches;
        Run(6);
    }
}

TEST_F(FullscreenAdsTest, AllEventsOfAnAdHaveTheSameTrackingId)
{
    Switches.Price["interstitial"] = 0.25;
    Switches.Fill = {{"rewarded", 0}};
    IsAdClicked = true;
    Launch(AdDocuments::Packaged());
    const auto requested = CollectEvents<AdRequestedPayload>();
    const auto loaded = CollectEvents<AdLoadedPayload>();
    const auto started = CollectEvents<AdStartedPayload>();
    const auto paid = CollectEvents<AdRevenuePayload>();
    const auto finished = CollectEvents<AdFinishedPayload>();
    EXPECT_EQ(Watch(Interstitials()).End, AdShowEnd::NoReady);
    Run(2);

    const Task<AdShowResult> show = Interstitials().Show("Level");
    EXPECT_EQ(Interstitials().State(), FullscreenStates::Showing);
    EXPECT_EQ(Interstitials().Show("Again").Result().End, AdShowEnd::NoReady);
    Run(0.5);
    EXPECT_TRUE(show.Result().IsSuccess && show.Result().IsRewardReceived);

    ASSERT_TRUE(started->size() == 1 && paid->size() == 1 && finished->size() == 1);
    const AdFinishedPayload& end = finished->front();
    const std::string& id = requested->front().TrackingId;
    EXPECT_TRUE(started->front().TrackingId == id && paid->front().TrackingId == id && end.TrackingId == id);
    EXPECT_NE(requested->back().TrackingId, id);
    EXPECT_EQ(
        Mediation.FindUnit(MediationFormat::Interstitial, end.AdUnit)->CustomData, R"({"tracking_id":")" + id + "\"}");
    EXPECT_TRUE(end.IsClicked && end.Placement == "Level" && end.DisplayDuration == 5);
    EXPECT_EQ(end.Revenue.ToString(), "0.25");
    EXPECT_EQ(end.AdditionalInfo->Success->AdReviewCreativeId, "cove");

    // Both kinds of details can be read back from their text; when they are damaged, only they are dropped.
    for (const AdLoadedPayload& load : *loaded)
    {
        EXPECT_EQ(load.AdditionalInfo->Failure.has_value(), load.AdType == AdFormat::Reward);
        EXPECT_EQ(ReadRecord<AdLoadedPayload>(WriteRecord(load)).AdditionalInfo, load.AdditionalInfo);
    }
    EXPECT_NE(WriteRecord(end).find(R"("AdType":"Inter")"), std::string::npos);
    EXPECT_FALSE(ReadRecord<AdLoadedPayload>(R"({"AdditionalInfo":{"SdkLatency":"x"}})").AdditionalInfo);
}

TEST_F(FullscreenAdsTest, FailedLoadsWaitLongerAndLongerAndUnansweredOnesAreRepeated)
{
    Switches.AreLoadsInstant = true;
    Switches.Fill["rewarded"] = 0;
    Start(AdDocuments::WithEverythingElse());
    Run(200);
    EXPECT_EQ(Gaps("load", "b1"), (std::vector{5, 10, 20, 40, 60, 60}));

    Switches.Lose = {"loaded"};
    Watch(Interstitials());
    MediationLog.clear();
    const auto loaded = CollectEvents<AdLoadedPayload>();
    Run(37);
    EXPECT_EQ(Gaps("load", "a1"), (std::vector{3, 6, 22}));
    EXPECT_EQ(loaded->front().Status, AdLoadStatuses::Timeout);
}

TEST_F(FullscreenAdsTest, AnAdThatTheServiceHasLostOrBlockedIsReplaced)
{
    Block({"cove.invalid"});
    Start(AdDocuments::Packaged());
    const auto started = CollectEvents<AdStartedPayload>();
    Run(2);
    Mediation.DropAd(MediationFormat::Rewarded, AdDocuments::Unit("b1"));
    EXPECT_FALSE(Videos().IsReady());
    for (int i = 0; i < 4; ++i)
    {
        for (int second = 0; second < 60 && !Videos().IsReady(); ++second)
            Run(1);
        EXPECT_TRUE(Watch(Videos()).IsRewardReceived);
        EXPECT_NE(started->back().AdditionalInfo->Success->CreativeId, "cove");
    }
}

TEST_F(FullscreenAdsTest, BlockedAdsAreAskedForLessAndLessOften)
{
    Block({"cove.invalid", "reef.invalid", "deep.invalid"});
    for (const AdConfiguration& document : {AdDocuments::Packaged(), AdDocuments::WithSelectors()})
    {
        MediationLog.clear();
        Start(document);
        Run(600);
        EXPECT_LT(Times("load", "b1").size(), 20u);
        EXPECT_FALSE(Videos().IsReady());
    }
}

TEST_F(FullscreenAdsTest, WithoutALimitARewardStillCountsInTheFrameOfTheEnd)
{
    AdConfiguration document = AdDocuments::Packaged();
    document.Rewards->front()->ShowConfiguration->RewardAfterHideTimeout = 0;
    Start(document);
    Switches.Lose = {"reward", "hidden"};
    const std::string unit = AdDocuments::Unit("b1");
    const Task<AdShowResult> show = Videos().Show("Here");
    Run(1);
    const auto ad = std::make_shared<MediationAd>(MediationAd{.AdUnitIdentifier = unit});
    Mediation.Callbacks(MediationFormat::Rewarded).OnAdHidden(unit, ad);
    Mediation.Callbacks(MediationFormat::Rewarded).OnAdReceivedReward(unit, {}, ad);
    Run(1);
    EXPECT_TRUE(show.Result().IsRewardReceived);
}

TEST_F(FullscreenAdsTest, ThePlaceholderReplacesAShowThatNeverAnswers)
{
    Start(AdDocuments::WithEverythingElse());
    EXPECT_EQ(Watch(Videos()).End, AdShowEnd::Success);
    EXPECT_FALSE(Placeholder.IsShown);

    Switches.ShowFails = true;
    Switches.Lose = {"displayFailed"};
    Run(2);
    const Task<AdShowResult> tapped = Videos().Show("Here");
    Run(2.5);
    Pause(60);
    Placeholder.Tap();
    Run(1);
    EXPECT_TRUE(Placeholder.IsShown && !tapped.IsEnded());
    Placeholder.Tap();
    Step();
    EXPECT_TRUE(tapped.Result().End == AdShowEnd::PlaceholderClick && tapped.Result().IsRewardReceived);

    const double begin = PlayTime;
    const AdShowResult waited = Watch(Interstitials());
    EXPECT_TRUE(waited.End == AdShowEnd::PlaceholderTimeout && waited.IsSuccess && !waited.IsRewardReceived);
    EXPECT_EQ(int(PlayTime - begin), 8);
    EXPECT_FALSE(Placeholder.IsShown);
}

TEST_F(FullscreenAdsTest, TheLoadServiceControlsAFormatEvenBeforeItHasAProvider)
{
    Launch(AdDocuments::Packaged());
    ILoadService& loads = *Videos().LoadService();
    loads.DisableAutoCache();
    EXPECT_FALSE(loads.AwaitResult({}).Result());
    Run(3);
    EXPECT_EQ(Videos().State(), FullscreenStates::Paused);

    loads.PrepareNewSearchSession({});
    const auto superseded = loads.AwaitResult({});
    const auto result = loads.AwaitResult({});
    loads.StartLoad();
    Run(2);
    EXPECT_EQ(superseded.Status(), TaskStatus::Cancelled);
    EXPECT_TRUE(result.Result()->IsSuccess() && Videos().IsReady());
}
