#include "ads/mediation/MaxController.h"

#include "ads/contract/MediationContract.h"
#include "ads/kernel/AdWorld.h"
#include "ads/kernel/Timeouts.h"
#include "ads/mediation/MaxMappers.h"

namespace
{
class MaxInitializeHandler : public EventHandler<std::optional<InitializeInfoDTO>>
{
public:
    explicit MaxInitializeHandler(std::shared_ptr<MaxCallbacksRoot> callbacks) : _callbacks(std::move(callbacks))
    {
        _callbacks->AdInitialized.Add(this, &MaxInitializeHandler::OnSdkInitializedEvent);
    }
    ~MaxInitializeHandler() override { MaxInitializeHandler::Dispose(); }

    void Dispose() override { _callbacks->AdInitialized.RemoveAll(this); }

private:
    void OnSdkInitializedEvent(const MediationConfigurationPtr& configuration)
    {
        OnEvent(MaxInitializeMapper::ToDto(configuration));
    }

    std::shared_ptr<MaxCallbacksRoot> _callbacks;
};
}

MaxController::MaxController(
    AdWorld& world, IMediationSdk& sdk, MainThreadQueue& queue, const Compositors& compositors,
    const CustomNetworksBuilder& customNetworksBuilder, IAdBlocker* adBlocker)
    : AdController(world, compositors, customNetworksBuilder, adBlocker),
      Callbacks(sdk, queue, world.Time),
      _sdk(sdk)
{
    Bind(Callbacks);
    Bind(sdk);
    Callbacks.Banner()->AdLoadFailed.Add(this, &MaxController::OnBannerLoadFailed);
}

Task<bool> MaxController::Setup(const AdSettings& settings)
{
    _sdk.SetUserId(settings.UserId);
    ApplyExtraData(settings.ActualConfig.value());

    // The service may have answered an earlier attempt after its time limit.
    std::optional<InitializeInfoDTO> start;
    if (_sdk.IsInitialized())
        start = MaxInitializeMapper::ToDto(_sdk.GetSdkConfiguration());
    else
        start = co_await StartSdk(settings);

    if (!start || !start->IsSuccess)
        co_return false;
    co_return co_await AdController::Setup(settings);
}

void MaxController::ApplyExtraData(const AdConfiguration& config)
{
    if (config.ExtraParams)
        for (const auto& [key, value] : *config.ExtraParams)
            _sdk.SetExtraParameter(key, value);
}

Task<std::optional<InitializeInfoDTO>> MaxController::StartSdk(const AdSettings& settings)
{
    MaxInitializeHandler handler(Callbacks.Root());
    const auto answer = handler.AwaitResult({});

    const std::vector<std::string> adUnits = settings.GetAdUnitList();
    const bool isSelective = settings.ActualConfig->IsSelectiveInitialization && !adUnits.empty();
    _sdk.InitializeSdk(isSelective ? std::optional(adUnits) : std::nullopt);

    TimeoutCommandVoid limit(World(), SdkInitializeTimeoutSeconds);
    co_await WhenAny(answer, limit.Execute(Lifetime()));
    co_return answer.IsEnded() ? answer.Result() : std::nullopt;
}

// Only banners need this: interstitials and videos report a rejected ad unit themselves, in LoadFinishFullscreenState.
void MaxController::OnBannerLoadFailed(const std::string& adUnit, const MediationErrorPtr& error)
{
    if (error && CheckInvalidAdUnitErrorCodeCommand::Execute(error->Code))
        NotifyInvalidAdUnit(AdFormat::Banner, adUnit, error->Code);
}

Task<> MaxController::DisposeAsync()
{
    Callbacks.Banner()->AdLoadFailed.RemoveAll(this);
    co_await AdController::DisposeAsync();
    Callbacks.Dispose();
}
