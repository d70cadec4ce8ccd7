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
        Events.Providers = {&Broken, &Heard};
    }

    template <class Payload>
    static Payload Of(AdFormat format, const char* id = "id-1")
    {
        Payload payload;
        payload.AdType = format;
        payload.AdUnit = "unit";
        payload.TrackingId = id;
        return payload;
    }

    const Json& Last() const { return Heard.Events.back().Parameters; }

    Sink Broken;
    Sink Heard;
    Preferences Saved;
    SafeAdLifecycleDataService Store{std::make_unique<PrefsAdLifecycleDataService>(Saved)};
    AdAnalyticsEventService Events{Time};
    AdEventWatcher Watcher{Time};
    AdRecording Recording{Store, Events, Watcher, Time};
    Device Hardware;
    DeviceAudio Sound{Hardware};
    AudioSession Session;
    AdAudioTracker Audio{Sound, &Session, [] { return true; }};
    FullscreenAdEventRecorder Videos{AdFormat::Reward, Recording, Audio};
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
        auto loaded = Of<AdLoadedPayload>(AdFormat::Reward);
        loaded.Status = status;
        Videos.OnLoaded(loaded);
        EXPECT_EQ(Last().At("status").AsText(), text);
    }

    // The loaded ad is discarded without being shown.
    Videos.OnRequested(Of<AdRequestedPayload>(AdFormat::Reward, "id-2"));
    EXPECT_EQ(Last().At("tracking_id").AsText(), "id-2");
}

TEST_F(AdRecordingTest, TheNextStartReportsAShowThatNeverEnded)
{
    Session.SetCategory(AudioSessionCategory::Ambient);
    Videos.OnStarted(Of<AdStartedPayload>(AdFormat::Reward));
    Session.SetCategory(AudioSessionCategory::Playback);
    Machine.Advance(42.5);
    EXPECT_EQ(Json::Parse(Saved.GetString("_aqs_rewarded_report")).At("started").At("AdType").AsInt(), 1100);

    const Crashed crashed;
    FullscreenAdEventRecorder nextRun(AdFormat::Reward, Recording, Audio);
    nextRun.Setup(&crashed);
    EXPECT_EQ(Last().At("status").AsText(), "crash");
    EXPECT_EQ(Last().At("crash_id").AsText(), "crash-1");
    EXPECT_EQ(Last().At("tracking_id").AsText(), "id-1");
    EXPECT_EQ(Last().At("display_duration").AsInt(), 42);
    EXPECT_EQ(Last().At("additional_info").At("audio_category_status").AsText(), "changed");
    EXPECT_FALSE(Saved.HasKey("_aqs_rewarded_report"));

    Heard.Events.clear();
    Saved.SetString("_aqs_rewarded_report", "{broken");
    nextRun.Setup(nullptr);
    EXPECT_TRUE(Heard.Events.empty() && !Saved.HasKey("_aqs_rewarded_report"));

    Videos.OnFinished(Of<AdFinishedPayload>(AdFormat::Reward));
    EXPECT_EQ(Session.Category(), AudioSessionCategory::Ambient);
}

TEST_F(AdRecordingTest, ABannerThatTakesThePlayerAwayIsNoticed)
{
    AppLifeCycleController lifeCycle;
    BannerAdEventRecorder banners(Recording, lifeCycle);
    const struct
    {
        double SinceVideo;
        double UntilFocusLost;
        bool IsRedirect;
    } cases[] = {{60, 1.5, false}, {660, 1.5, true}, {660, 2.5, false}};
    for (const auto& step : cases)
    {
        Videos.OnStarted(Of<AdStartedPayload>(AdFormat::Reward));
        Machine.Advance(step.SinceVideo);
        Heard.Events.clear();
        banners.OnStarted(Of<AdStartedPayload>(AdFormat::Banner));
        Machine.Advance(step.UntilFocusLost);
        lifeCycle.NotifyFocus(false);
        banners.OnFinished(Of<AdFinishedPayload>(AdFormat::Banner));
        EXPECT_EQ(Heard.Events.front().Name, step.IsRedirect ? "ad_redirected" : "ad_finished");
        EXPECT_EQ(Last().Find("is_reward_received"), nullptr);
    }
}
