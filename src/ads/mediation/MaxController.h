#pragma once

#include "ads/AdController.h"
#include "ads/mediation/MaxCallbacks.h"

// The ad library bound to the mediation service.
class MaxController : public AdController
{
public:
    // Real time.
    static constexpr double SdkInitializeTimeoutSeconds = 20;

    // The blocker may be null. The service must be an Object. Service, world and queue must outlive the controller.
    MaxController(
        AdWorld& world, IMediationSdk& sdk, MainThreadQueue& queue, const Compositors& compositors,
        const CustomNetworksBuilder& customNetworksBuilder, IAdBlocker* adBlocker);
    ~MaxController() override { Retire(); }

    MaxCallbackRegistry Callbacks;

    // Sends the parameters that apply to all ad units.
    void ApplyExtraData(const AdConfiguration& config);
    Task<> DisposeAsync() override;

protected:
    Task<bool> Setup(const AdSettings& settings) override;

private:
    void OnBannerLoadFailed(const std::string& adUnit, const MediationErrorPtr& error);
    // Nothing when the service does not answer in time.
    Task<std::optional<InitializeInfoDTO>> StartSdk(const AdSettings& settings);

    IMediationSdk& _sdk;
};
