#include "ads/quality/AdEventRecorder.h"

#include "engine/preferences/Preferences.h"
#include "FrameFixture.h"
#include "services/device/DeviceAudio.h"

class AdRecordingTest : public FrameFixture
{
protected:
    struct Sink : IAnalyticsSendEventProvider
    {
        void SendEvent(const std::string& name, const Json& parameters) override
        {
            Events.push_back({name, parameters});
            if (IsBroken)
                throw InvalidState("broken");
        }

        std::vector<AdEvent> Events;
        bool IsBroken = false;
    };

    struct Crashed : ILastCrashes
    {
        bool HadCrashesThisLaunch() const override { return true; }
        std::string GetLastCrashesId() const override { return "crash-1"; }
    };

    AdRecordingTest()
    {
        Broken.IsBroken = true;
        Events.Providers = {&Broken, &Received};
    }

    template <class Payload>
    static Payload MakePayload(AdFormat format, const char* id = "id-1")
    {
        Payload payload;
        payload.AdType = format;
        payload.AdUnit = "unit";
        payload.TrackingId = id;
        return payload;
    }

    const Json& Last() const { return Received.Events.back().Parameters; }

    Sink Broken;
    Sink Received;
    Preferences Saved;
    SafeAdLifecycleDataService Store{std::make_unique<PrefsAdLifecycleDataService>(Saved)};
    AdAnalyticsEventService Events{Time};
    AdEventWatcher Watcher{Time};
    AdRecorderServices Services{Store, Events, Watcher, Time};
    Device Hardware;
    DeviceAudio Sound{Hardware};
    AudioSession Session;
    AdAudioTracker Audio{Sound, &Session, [] { return true; }};
    FullscreenAdEventRecorder Videos{AdFormat::Reward, Services, Audio};
};

TEST_F(AdRecordingTest, LoadsAreReportedWithTheirStatus)
{
    const std::pair<AdLoadStatuses, const char*> loads[] = {
        {AdLoadStatuses::Failure, "failure"},
        {AdLoadStatuses::Timeout, "expired"},
        {AdLoadStatuses::Success, "success"},
        {AdLoadStatuses::Success, "expired"}};
    for (const auto& [status, text] : loads)
    {
        auto loaded = MakePayload<AdLoadedPayload>(AdFormat::Reward);
        loaded.Status = status;
        Videos.OnLoaded(loaded);
        EXPECT_EQ(Last().At("status").AsText(), text);
    }

    // The loaded ad is discarded without being shown.
    Videos.OnRequested(MakePayload<AdRequestedPayload>(AdFormat::Reward, "id-2"));
    EXPECT_EQ(Last().At("tracking_id").AsText(), "id-2");
}

TEST_F(AdRecordingTest, TheNextStartReportsAShowThatNeverEnded)
{
    Session.SetCategory(AudioSessionCategory::Ambient);
    Videos.OnStarted(MakePayload<AdStartedPayload>(AdFormat::Reward));
    Session.SetCategory(AudioSessionCategory::Playback);
    MachineClock.Advance(42.5);
    EXPECT_EQ(Json::Parse(Saved.GetString("_aqs_rewarded_report")).At("started").At("AdType").AsInt(), 1100);

    const Crashed crashed;
    FullscreenAdEventRecorder nextRun(AdFormat::Reward, Services, Audio);
    nextRun.Setup(&crashed);
    EXPECT_EQ(Last().At("status").AsText(), "crash");
    EXPECT_EQ(Last().At("crash_id").AsText(), "crash-1");
    EXPECT_EQ(Last().At("tracking_id").AsText(), "id-1");
    EXPECT_EQ(Last().At("display_duration").AsInt(), 42);
    EXPECT_EQ(Last().At("additional_info").At("audio_category_status").AsText(), "changed");
    EXPECT_FALSE(Saved.HasKey("_aqs_rewarded_report"));

    Received.Events.clear();
    Saved.SetString("_aqs_rewarded_report", "{broken");
    nextRun.Setup(nullptr);
    EXPECT_TRUE(Received.Events.empty() && !Saved.HasKey("_aqs_rewarded_report"));

    Videos.OnFinished(MakePayload<AdFinishedPayload>(AdFormat::Reward));
    EXPECT_EQ(Session.Category(), AudioSessionCategory::Ambient);
}

TEST_F(AdRecordingTest, ABannerThatRedirectsThePlayerIsReported)
{
    AppLifeCycleController lifeCycle;
    BannerAdEventRecorder banners(Services, lifeCycle);
    const struct
    {
        double SinceVideo;
        double UntilFocusLost;
        bool IsRedirect;
    } cases[] = {{60, 1.5, false}, {660, 1.5, true}, {660, 2.5, false}};
    for (const auto& step : cases)
    {
        Videos.OnStarted(MakePayload<AdStartedPayload>(AdFormat::Reward));
        MachineClock.Advance(step.SinceVideo);
        Received.Events.clear();
        banners.OnStarted(MakePayload<AdStartedPayload>(AdFormat::Banner));
        MachineClock.Advance(step.UntilFocusLost);
        lifeCycle.NotifyFocus(false);
        banners.OnFinished(MakePayload<AdFinishedPayload>(AdFormat::Banner));
        EXPECT_EQ(Received.Events.front().Name, step.IsRedirect ? "ad_redirected" : "ad_finished");
        EXPECT_EQ(Last().Find("is_reward_received"), nullptr);
    }
}
