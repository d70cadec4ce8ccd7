#pragma once

#include "ads/blocker/AppHarbrAdBlocker.h"
#include "ads/fullscreen/IPlaceholderView.h"
#include "ads/kernel/AdWorld.h"
#include "ads/mediation/MaxController.h"
#include "base/files/TemporaryFolder.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/frame/FrameQueues.h"
#include "engine/preferences/Preferences.h"
#include "engine/resources/Files.h"
#include "services/ads/LocalAdBlocker.h"
#include "services/ads/LocalMediation.h"
#include "services/device/Device.h"
#include "services/web/ScriptedHttpClient.h"

#include <gtest/gtest.h>

namespace AdDocuments
{
// "b2" is "00000000000000b2".
std::string Unit(const std::string& shortName);
AdConfiguration Packaged();
// How long a video must be watched in the packaged game to pay, whatever the service says.
float MinWatchedSeconds();
// Like Packaged, but with the second unit of each format.
AdConfiguration OtherUnits();
// Three interstitial and three rewarded units that compete, and a banner that learns its floor.
AdConfiguration WithSelectors();
// With placeholders, repeated requests and a banner that the service refreshes.
AdConfiguration WithEverythingElse();
}

// The local mediation, which also notes the commands for banners.
class RecordingMediation : public LocalMediation
{
public:
    using LocalMediation::CreateBanner;
    using LocalMediation::LocalMediation;

    std::string BannerCommands;

    void LoadAd(MediationFormat format, const std::string& adUnit) override;
    void CreateBanner(const std::string& adUnit, MediationBannerPosition position) override;
    void ShowBanner(const std::string& adUnit) override;
    void HideBanner(const std::string& adUnit) override;
    void DestroyBanner(const std::string& adUnit) override;
    void SetBannerAutoRefresh(const std::string& adUnit, bool isEnabled) override;
};

class FakePlaceholder : public Object, public IPlaceholderView
{
public:
    bool IsShown = false;

    void Tap() { CompletionSource<>(_click).SetResult(); }
    Task<> Show(CancelToken) override;
    Task<> AwaitClick(CancelToken token) override { return (_click = {}).GetTask().With(token); }
    Task<> Hide() override;

private:
    CompletionSource<> _click;
};

// Runs the real library, its binding and the local mediation in frames without a stage.
class AdsRig : public Object, public IHouseAdsPresenter
{
public:
    explicit AdsRig(uint32_t seed = 1);
    ~AdsRig() override;

    // Creates a new controller and begins its start, like a new start of the game.
    Task<bool> Launch(const AdConfiguration& builtIn, std::optional<AdConfiguration> remote = {}, std::string key = "");
    void Block(std::vector<std::string> domains);

    // Runs one frame. The function is what the game does in it; an ad that it shows opens and ends after the frame.
    void Step(double seconds = 0.1, const std::function<void()>& update = {});
    void Run(double seconds);
    void Pause(double seconds);

    IFullscreenAdProvider& Videos() { return Controller->GetProvider<IFullscreenAdProvider>(AdFormat::Reward); }
    IFullscreenAdProvider& Interstitials() { return Controller->GetProvider<IFullscreenAdProvider>(AdFormat::Inter); }
    IBannerAdProvider& Banner() { return Controller->GetProvider<IBannerAdProvider>(AdFormat::Banner); }

    // The real times of this event in the mediation's log, for units whose id ends with this text.
    std::vector<double> Times(const std::string& what, const std::string& unit = "") const;
    // The seconds between them, rounded down.
    std::vector<int> Gaps(const std::string& what, const std::string& unit = "") const;

    // Collects all events of this type from now on.
    template <class Payload>
    std::shared_ptr<std::vector<Payload>> CollectEvents()
    {
        const auto events = std::make_shared<std::vector<Payload>>();
        Controller->EventBus().SubscribeTo<Payload>([events](const Payload& payload) { events->push_back(payload); });
        return events;
    }

    bool IsCovered() const override { return _card.has_value(); }
    Task<HouseAdResult> ShowCard(HouseAdRequest show) override;
    bool IsScreenTouched() const override { return false; }
    void SetBannerCard(const std::string& card, Callback<> onClick) override;
    void ShowDebugger(std::vector<std::string>) override {}

    ManualClock MachineClock;
    Clocks Time{MachineClock};
    FrameQueues Queues{Time, 0};
    AppLifeCycleController LifeCycle;
    ScriptedHttpClient Web;
    TemporaryFolder Folder;
    Files Storage{Folder.Path()};
    Preferences Saved;
    Device Phone;
    MediationSwitches Switches;
    RecordingMediation Mediation{Switches, *this, Time, Phone, nullptr, nullptr};
    LocalAdBlocker BlockerService{Mediation};
    FakePlaceholder Placeholder;
    AdWorld World;
    CustomNetworksBuilder Networks;
    std::unique_ptr<AppHarbrAdBlocker> Blocker;
    std::unique_ptr<MaxController> Controller;

    // In seconds, without pauses and ads.
    double PlayTime = 0;
    bool IsAdClicked = false;
    std::string BannerCard;
    Callback<> ClickBanner;
    std::vector<MediationLogEntry> MediationLog;
    // Since the last launch.
    std::vector<AdValidatedPayload> Verdicts;

private:
    std::optional<HouseAdRequest> _card;
    CompletionSource<HouseAdResult> _cardEnd;
};

// A test fails when the library has logged an error.
class AdsFixture : public testing::Test, public AdsRig
{
protected:
    void SetUp() override { ExceptionLog::Clear(); }
    void TearDown() override { EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>()); }

    using AdsRig::Run;

    // Starts, and waits until the first ads are there.
    void Start(const AdConfiguration& builtIn, std::optional<AdConfiguration> remote = {}, std::string key = "");
    // Shows and waits for the result.
    AdShowResult Watch(IFullscreenAdProvider& provider);
};
