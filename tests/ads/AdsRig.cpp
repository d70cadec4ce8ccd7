#include "ads/AdsRig.h"

#include "ads/mediation/MaxCompositors.h"
#include "base/files/WholeFile.h"
#include "base/json/Records.h"
#include "SourceFolder.h"

namespace
{
Json ReadPackagedAdDocument(const std::string& name)
{
    const auto content = SourceFolder() / "content";
    return Json::Parse(ReadWholeFile(content / "configs" / (name + ".json")).value()).At("config");
}
}

std::string AdDocuments::Unit(const std::string& shortName)
{
    return "00000000000000" + shortName;
}

AdConfiguration AdDocuments::Packaged()
{
    static const auto packaged = ReadRecord<AdConfiguration>(ReadPackagedAdDocument("Android/ad_mediation_config"));
    return packaged;
}

float AdDocuments::MinWatchedSeconds()
{
    return float(ReadPackagedAdDocument("advertising_config").At("IntervalAfterRewardedGiveRewardSec").AsDouble());
}

AdConfiguration AdDocuments::OtherUnits()
{
    AdConfiguration document = Packaged();
    document.Interstitials->front()->AdUnitConfiguration->AdUnit = Unit("a2");
    document.Rewards->front()->AdUnitConfiguration->AdUnit = Unit("b2");
    document.Banners->front()->AdUnitConfiguration->AdUnit = Unit("c2");
    return document;
}

AdConfiguration AdDocuments::WithSelectors()
{
    AdConfiguration document = Packaged();
    for (const std::string number : {"2", "3"})
    {
        document.Interstitials->emplace_back(Packaged().Interstitials->front())->AdUnitConfiguration->AdUnit =
            Unit("a" + number);
        document.Rewards->emplace_back(Packaged().Rewards->front())->AdUnitConfiguration->AdUnit = Unit("b" + number);
    }
    document.Selectors = ReadRecord<SelectorConfigurations>(R"({
        "Interstitial":{"IsEnabled":true,"AdUnits":["00000000000000a1","00000000000000a2","00000000000000a3"],
            "MaxAttempts":3,"LoadTimeout":5,
            "Revenue":{"IsCleanupRevenue":true,"StartRevenue":0,"MinRevenue":0.001,"RevenueMultipliers":[1.5,1.2,1.0]}},
        "Reward":{"IsEnabled":true,"AdUnits":["00000000000000b1","00000000000000b2","00000000000000b3"],
            "MaxAttempts":3,"LoadTimeout":5,
            "Revenue":{"IsCleanupRevenue":true,"StartRevenue":0,"MinRevenue":0.001,"RevenueMultipliers":[1.5,1.2,1.0]}},
        "Banner":{"IsEnabled":true,"AdUnits":["00000000000000c1"],"MinimumRequestCount":3,"RequestCount":1,
            "Revenue":{"IsCleanupRevenue":true,"MinRevenue":0.0001,"RevenueMultipliers":[1.1,1.0,0.8]}}})");
    return document;
}

AdConfiguration AdDocuments::WithEverythingElse()
{
    AdConfiguration document = Packaged();
    for (FullscreenConfiguration* unit : std::initializer_list<FullscreenConfiguration*>{
             &*document.Interstitials->front(), &*document.Rewards->front()})
    {
        unit->LoadConfiguration->RetryConfiguration = RetryConfiguration{true, std::vector{3., 3., 6.}};
        unit->ShowConfiguration->PlaceholderConfiguration->IsEnabled = true;
    }
    document.Banners->front()->LoadConfiguration->IsManualLoadEnabled = false;
    return document;
}

void RecordingMediation::LoadAd(MediationFormat format, const std::string& adUnit)
{
    if (format == MediationFormat::Banner)
        BannerCommands += "load ";
    LocalMediation::LoadAd(format, adUnit);
}

void RecordingMediation::CreateBanner(const std::string& adUnit, MediationBannerPosition position)
{
    BannerCommands += "create ";
    LocalMediation::CreateBanner(adUnit, position);
}

void RecordingMediation::ShowBanner(const std::string& adUnit)
{
    BannerCommands += "show ";
    LocalMediation::ShowBanner(adUnit);
}

void RecordingMediation::HideBanner(const std::string& adUnit)
{
    BannerCommands += "hide ";
    LocalMediation::HideBanner(adUnit);
}

void RecordingMediation::DestroyBanner(const std::string& adUnit)
{
    BannerCommands += "destroy ";
    LocalMediation::DestroyBanner(adUnit);
}

void RecordingMediation::SetBannerAutoRefresh(const std::string& adUnit, bool isEnabled)
{
    BannerCommands += isEnabled ? "auto " : "manual ";
    LocalMediation::SetBannerAutoRefresh(adUnit, isEnabled);
}

Task<> FakePlaceholder::Show(CancelToken)
{
    IsShown = true;
    co_return;
}

Task<> FakePlaceholder::Hide()
{
    IsShown = false;
    co_return;
}

AdsRig::AdsRig(uint32_t seed) : World(Time, LifeCycle, Web, Storage, Saved, seed)
{
    Switches.Viewer = AdViewer::Watch;
    Mediation.SetSeed(seed);
    Mediation.OnLogEntry.Add(
        this, [](AdsRig& self, const MediationLogEntry& entry) { self.MediationLog.push_back(entry); });
}

AdsRig::~AdsRig()
{
    Retire();
}

Task<bool> AdsRig::Launch(const AdConfiguration& builtIn, std::optional<AdConfiguration> remote, std::string key)
{
    Controller.reset();
    Controller = std::make_unique<MaxController>(
        World, Mediation, Queues.MainThread(), MakeMaxCompositors(), Networks, Blocker.get());
    Controller->SetPlaceholderView(Placeholder);
    Verdicts.clear();
    Controller->EventBus().SubscribeTo<AdValidatedPayload>(
        this, [](AdsRig& self, const AdValidatedPayload& verdict) { self.Verdicts.push_back(verdict); });
    return Controller->Initialize(std::make_shared<AdSettings>("player", 5, 86400, builtIn, remote, key));
}

void AdsRig::Block(std::vector<std::string> domains)
{
    const AppHarbrSettings settings{
        .Enabled = true,
        .InitializationTimeoutSec = 5,
        .EnabledAdTypes = {"banner", "inter", "reward"},
        .DebugInfo = AppHarbrDebugInfo{true, std::move(domains)}};
    Blocker = std::make_unique<AppHarbrAdBlocker>(settings, BlockerService, Queues.MainThread());
}

void AdsRig::Step(double seconds, const std::function<void()>& update)
{
    PlayTime += seconds;
    Time.BeginFrame(seconds);
    Queues.RunEarlyUpdate();
    Queues.RunPostedWork();
    if (update)
        update();
    Mediation.Tick();
    Queues.RunEndOfFrame();
    if (const std::optional<HouseAdRequest> card = std::exchange(_card, std::nullopt))
    {
        Pause(*card->SimulatedSeconds);
        std::exchange(_cardEnd, {}).SetResult({*card->SimulatedSeconds >= card->Seconds(), IsAdClicked});
    }
}

void AdsRig::Run(double seconds)
{
    for (double passed = 0.05; passed < seconds; passed += 0.1)
        Step();
}

void AdsRig::Pause(double seconds)
{
    LifeCycle.NotifyPause(true);
    MachineClock.Advance(seconds);
    LifeCycle.NotifyPause(false);
}

std::vector<double> AdsRig::Times(const std::string& what, const std::string& unit) const
{
    std::vector<double> times;
    for (const MediationLogEntry& entry : MediationLog)
        if (entry.What == what && entry.AdUnit.ends_with(unit))
            times.push_back(entry.Time);
    return times;
}

std::vector<int> AdsRig::Gaps(const std::string& what, const std::string& unit) const
{
    const std::vector<double> times = Times(what, unit);
    std::vector<int> gaps;
    for (size_t i = 1; i < times.size(); ++i)
        gaps.push_back(int(times[i] - times[i - 1] + 0.01));
    return gaps;
}

Task<HouseAdResult> AdsRig::ShowCard(HouseAdRequest show)
{
    _card = show;
    return _cardEnd.GetTask();
}

void AdsRig::SetBannerCard(const std::string& card, Callback<> onClick)
{
    BannerCard = card;
    ClickBanner = onClick;
}

void AdsFixture::Start(const AdConfiguration& builtIn, std::optional<AdConfiguration> remote, std::string key)
{
    const Task<bool> start = Launch(builtIn, std::move(remote), std::move(key));
    Run(2);
    EXPECT_TRUE(start.IsEnded() && start.Result());
}

AdShowResult AdsFixture::Watch(IFullscreenAdProvider& provider)
{
    const Task<AdShowResult> show = provider.Show("Here");
    for (int frame = 0; frame < 200 && !show.IsEnded(); ++frame)
        Step();
    return show.Result();
}
