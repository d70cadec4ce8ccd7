#include "game/advertising/Advertise.h"

#include "ads/bidding/AmazonCustomNetworkAdapter.h"
#include "ads/blocker/AppHarbrAdBlocker.h"
#include "ads/fullscreen/IPlaceholderView.h"
#include "ads/kernel/AdWorld.h"
#include "ads/mediation/MaxCompositors.h"
#include "ads/mediation/MaxController.h"
#include "base/log/Logger.h"
#include "base/text/Split.h"
#include "engine/frame/Wait.h"
#include "game/advertising/AdConsts.h"
#include "game/advertising/AdvertisingRemoteConfigs.h"
#include "game/advertising/MaxExtraData.h"
#include "game/advertising/reports/AdGameAnalyticsBridge.h"
#include "game/advertising/reports/AdQualityReports.h"
#include "game/analytics/ads/AdCreativeAnalyticsTracker.h"
#include "game/analytics/AppAnalytics.h"
#include "game/consent/ConsentManager.h"
#include "game/consent/ServiceConsentConsumerApplovin.h"
#include "kit/application/Consts.h"
#include "kit/config/RemoteConfigService.h"
#include "services/analytics/Attribution.h"
#include "services/device/BuildSettings.h"

namespace
{
constexpr double InitializeRetrySeconds = 5;
constexpr double CatalogLifetimeSeconds = 24 * 60 * 60;

CustomNetworksBuilder CollectCustomNetworks(Container& services)
{
    auto networks = CustomNetworksBuilder::Create();
    const auto configuration = services.Get<AmazonSettingsRemoteConfig>().CreateAmazonConfiguration();
    if (!Trim(configuration.AppId).empty())
        Guarded(
            "header bidding",
            [&] { networks.AddCustomNetwork(services.New<AmazonCustomNetworkAdapter>(configuration)); });
    return networks;
}

std::unique_ptr<AppHarbrAdBlocker> SetupAdBlocker(Container& services)
{
    const AdBlockerConfig& config = services.Get<AdBlockerRemoteConfig>().GetConfigData();
    const AdBlockerInfo* info = config.Enabled ? config.TryGetCompatableSettingsProvider() : nullptr;
    if (!info)
        return nullptr;
    return std::make_unique<AppHarbrAdBlocker>(
        info->GetSettings(), services.Get<IAdBlockerSdk>(), services.Get<FrameQueues>().MainThread());
}

// Listens directly: the tracker must know the advertisement before it covers the game.
void AttachCreativeTracker(IAdEventStream& events, AdCreativeAnalyticsTracker& tracker)
{
    events.SubscribeTo<AdLoadedPayload>(
        &tracker,
        [](AdCreativeAnalyticsTracker& self, const AdLoadedPayload& payload)
        {
            const AdditionalInfoPayload info = payload.AdditionalInfo.value_or(AdditionalInfoPayload());
            const AdditionalInfoSuccessPayload ad = info.Success.value_or(AdditionalInfoSuccessPayload());
            self.OnAdLoaded(
                {payload.AdType, payload.Status == AdLoadStatuses::Success,
                 info.AdUnit.empty() ? payload.AdUnit : info.AdUnit, ad.Network, ad.CreativeId});
        });
    events.SubscribeTo<AdStartedPayload>(
        &tracker, [](AdCreativeAnalyticsTracker& self, const AdStartedPayload& payload)
        { self.OnAdStarted(payload.AdType, payload.Placement); });
}

// Null for a format whose results cannot be ignored.
MaxCallbacksIgnoreService* IgnoreServiceOf(MaxController& controller, AdFormat format)
{
    if (format == AdFormat::Inter)
        return &controller.Callbacks.Interstitial()->IgnoreService;
    return format == AdFormat::Reward ? &controller.Callbacks.Rewarded()->IgnoreService : nullptr;
}
}

// The order matters: members use those above them.
struct Advertise::Library
{
    std::unique_ptr<AdWorld> World;
    std::unique_ptr<AppHarbrAdBlocker> Blocker;
    std::unique_ptr<MaxController> Controller;
    std::unique_ptr<AdGameAnalyticsBridge> Bridge;
    std::unique_ptr<AdQualityReports> Quality;
};

Advertise::Advertise(IAdExtraData& extraData, Container& services) : _extraData(extraData), _services(services) {}

Advertise::~Advertise()
{
    Retire();
}

Task<> Advertise::Setup()
{
    _services.Get<Log>().Logger = LoggerBuilder().LogTo({}).CreateLogger();
    const auto& config = _services.Get<RemoteConfigService>();
    if (!config.IsReady())
        co_await Wait::Until([&config] { return config.IsReady(); });

    CreateController();
    _library->Bridge = _services.New<AdGameAnalyticsBridge>(*EventBus());
    AttachCreativeTracker(*EventBus(), _services.Get<AdCreativeAnalyticsTracker>());
    if (const std::string& id = _services.Get<FirebaseProvider>().FirebaseAnalyticsId(); !id.empty())
        SetExtraData(AdConsts::FirebaseIdKey, id);

    const auto settings = _services.Get<AdMediationRemoteConfig>().CreateAdSettings(
        _services.Get<IAttribution>().AttributionId(), InitializeRetrySeconds, CatalogLifetimeSeconds,
        _services.Get<BuildSettings>().AdCatalogKey);
    if (!settings)
    {
        Dbg::LogError(AdConsts::VOr2Tag, "Failed to create AdSettings");
        co_return;
    }
    SetupAdsQualityService();
    OnInitialized(co_await _library->Controller->Initialize(settings));
}

void Advertise::CreateController()
{
    auto library = std::make_unique<Library>();
    library->World = std::make_unique<AdWorld>(
        _services.Get<Clocks>(), _services.Get<AppLifeCycleController>(), _services.Get<HttpClient>(),
        _services.Get<Files>(), _services.Get<Preferences>(), uint32_t(_services.Get<Clocks>().UtcTicks()));
    library->World->Platform = _services.Get<Device>().Platform;
    library->World->ApplicationIdentifier = _services.Get<Device>().ApplicationIdentifier;

    const CustomNetworksBuilder networks = CollectCustomNetworks(_services);
    library->Blocker = SetupAdBlocker(_services);
    library->Controller = std::make_unique<MaxController>(
        *library->World, _services.Get<IMediationSdk>(), _services.Get<FrameQueues>().MainThread(),
        MakeMaxCompositors(), networks, library->Blocker.get());
    if (_placeholderView)
        library->Controller->SetPlaceholderView(*_placeholderView);
    _library = std::move(library);
}

void Advertise::SetupAdsQualityService()
{
    _library->Quality = _services.New<AdQualityReports>();
    _library->Quality->Start(*_library->World, *_library->Controller, _library->Blocker.get());
}

void Advertise::OnInitialized(bool isSuccess)
{
    if (isSuccess)
        UpdateUserConsent();
    else
        Dbg::LogWarning(AdConsts::VOr2Tag, "MaxController initialization failed");
    _isInitialized = isSuccess;
    OnInitialize(isSuccess);
    if (isSuccess)
        Dbg::Log(AdConsts::VOr2Tag, "MaxController successfully initialized");
}

void Advertise::UpdateUserConsent()
{
    auto& consent = _services.Get<ConsentManager>();
    Dbg::Log(Consts::GDPRTag, "Ads Manager req =", consent.IsConsentRequired());
    _services.Get<AppAnalytics>().TrackApplovinSetConsentProperty(
        _services.Get<ServiceConsentConsumerApplovin>().GetStatusConsentAccept());
    consent.UpdateReset();
}

IAdController* Advertise::Controller() const
{
    return _library ? _library->Controller.get() : nullptr;
}

AdQuality* Advertise::AdsQualityService() const
{
    return _library && _library->Quality ? _library->Quality->Service() : nullptr;
}

TypedEventStream* Advertise::EventBus() const
{
    return _library ? &Controller()->EventBus() : nullptr;
}

IBannerAdProvider* Advertise::Banner() const
{
    return _library ? &Controller()->GetProvider<IBannerAdProvider>(AdFormat::Banner) : nullptr;
}

IFullscreenAdProvider* Advertise::Interstitial() const
{
    return _library ? &Controller()->GetProvider<IFullscreenAdProvider>(AdFormat::Inter) : nullptr;
}

IFullscreenAdProvider* Advertise::Rewarded() const
{
    return _library ? &Controller()->GetProvider<IFullscreenAdProvider>(AdFormat::Reward) : nullptr;
}

void Advertise::SetPlaceholderView(IPlaceholderView& view)
{
    _placeholderView = view;
    if (_library)
        _library->Controller->SetPlaceholderView(view);
}

void Advertise::SetExtraData(const std::string& key, const std::string& value)
{
    _extraData.AddExtraData(key, value);
}

void Advertise::RemoveExtraData(const std::string& key)
{
    _extraData.RemoveExtraData(key);
}

void Advertise::CleanLevelExtraData()
{
    RemoveExtraData(AdConsts::LevelIdKey);
    RemoveExtraData(AdConsts::DailyLevelIdKey);
}

bool Advertise::GetIsIgnoreResultCallback(AdFormat format) const
{
    const MaxCallbacksIgnoreService* ignored = _library ? IgnoreServiceOf(*_library->Controller, format) : nullptr;
    return ignored && ignored->IsIgnored("AdHidden");
}

void Advertise::SetIsIgnoreResultCallback(AdFormat format, bool isIgnored)
{
    if (MaxCallbacksIgnoreService* ignored = _library ? IgnoreServiceOf(*_library->Controller, format) : nullptr)
        for (const char* name : {"AdHidden", "AdReceivedReward"})
            isIgnored ? ignored->DisableCallback(name) : ignored->EnableCallback(name);
}
