#include "services/ads/MediationFixture.h"

#include "base/files/TemporaryFolder.h"
#include "engine/resources/Files.h"
#include "services/consent/ConsentService.h"

class LocalMediationTest : public MediationFixture
{
protected:
    using Names = std::vector<std::string>;

    LocalMediationTest()
    {
        Mediation.OnLogEntry.Add([&log = _log](const MediationLogEntry& entry) { log.push_back(entry.What); });
        Mediation.Callbacks(MediationFormat::Rewarded)
            .OnAdLoadFailed.Add([&code = _code](const std::string&, const MediationErrorPtr& e) { code = e->Code; });
    }

    Names TakeLog() { return std::exchange(_log, {}); }

    // Returns the code of the failure, or 0.
    int LoadVideo(const std::string& unit = VideoUnit)
    {
        _code = 0;
        Mediation.LoadAd(MediationFormat::Rewarded, unit);
        Run(1.1);
        return _code;
    }

    void ShowVideo() { Mediation.ShowAd(MediationFormat::Rewarded, VideoUnit, "Here", ""); }

private:
    Names _log;
    int _code = 0;
};

TEST_F(LocalMediationTest, ALoadSaysWhyItHasFailed)
{
    EXPECT_EQ(LoadVideo("00000000000000a1"), -5603);
    Hardware.IsConnected = false;
    EXPECT_EQ(LoadVideo(), -5001);
    Hardware.IsConnected = true;
    Switches.Fill = {{"rewarded", 1}, {VideoUnit, 0}};
    EXPECT_EQ(LoadVideo(), 204);
    Switches.Fill.clear();

    Switches.Price["rewarded"] = 0.011;
    Mediation.SetAdExtraParameter(MediationFormat::Rewarded, VideoUnit, LocalMediation::FloorKey, "11.001");
    EXPECT_EQ(LoadVideo(), 204);
    Mediation.SetAdExtraParameter(MediationFormat::Rewarded, VideoUnit, LocalMediation::FloorKey, "11.000");
    EXPECT_EQ(LoadVideo(), 0);
}

TEST_F(LocalMediationTest, AShowTellsItsEventsInOrderAndLateOnesEndWithTheNextShow)
{
    Mediation.LoadAd(MediationFormat::Rewarded, VideoUnit);
    LoadVideo();
    Hardware.IsConnected = false;
    ShowVideo();
    Presenter.Close({.IsWatched = true, .IsClicked = true});
    EXPECT_EQ(
        TakeLog(),
        (Names{"load", "loaded", "show", "displayed", "opened", "watched", "revenue", "clicked", "reward", "hidden"}));

    Hardware.IsConnected = true;
    Switches.Late["reward"] = 5;
    LoadVideo();
    ShowVideo();
    Presenter.Close({.IsWatched = true});
    TakeLog();
    ShowVideo();
    Run(6);
    EXPECT_EQ(TakeLog(), (Names{"show", "displayFailed", "lost reward"}));
}

TEST_F(LocalMediationTest, ABannerWaitsForTheFingerAndPaysOnceForEachPicture)
{
    Presenter.IsFingerDown = true;
    Mediation.CreateBanner(BannerUnit, MediationBannerPosition::BottomCenter);
    Mediation.ShowBanner(BannerUnit);
    Run(1);
    EXPECT_FALSE(Mediation.HasBannerAd());
    Presenter.IsFingerDown = false;
    Run(0.1);
    Mediation.HideBanner(BannerUnit);
    EXPECT_EQ(Presenter.BannerCard, "");
    Mediation.ShowBanner(BannerUnit);
    EXPECT_EQ(TakeLog(), (Names{"load", "loaded", "strip", "revenue"}));

    Hardware.IsConnected = false;
    Run(31);
    EXPECT_EQ(Presenter.BannerCard, "cove");
    Hardware.IsConnected = true;
    Run(31);
    EXPECT_EQ(Presenter.BannerCard, "reef");
}

TEST_F(LocalMediationTest, ThePlayersAnswerOutranksAnAssumedConsent)
{
    const TemporaryFolder folder;
    Files files(folder.Path() / "files");
    struct : IStoredConsent
    {
        std::optional<bool> StoredAnswer() const override { return Answer; }
        std::optional<bool> Answer;
    } form;
    LocalMediation(Switches, Presenter, Time, Hardware, &files, &form).SetHasUserConsent(true);

    const LocalMediation nextRun(Switches, Presenter, Time, Hardware, &files, &form);
    EXPECT_TRUE(nextRun.HasUserConsent());
    form.Answer = false;
    EXPECT_TRUE(nextRun.IsUserConsentSet());
    EXPECT_FALSE(nextRun.HasUserConsent());
}
