#pragma once

#include "ads/contract/MediationContract.h"
#include "ads/mediation/MaxCallbacks.h"

// These convert the callbacks of the mediation service to results of the ad library.
namespace MaxResults
{
AdResult OfAd(const MediationAdPtr& ad);
AdErrorResult OfError(const MediationErrorPtr& error);
AdReviewResult OfReview(const std::string& creativeId, const MediationAdPtr& ad);
AdExpiredResult OfExpiry(const MediationAdPtr& expired, const MediationAdPtr& reloaded);
AdDisplayFailedResult OfDisplayFailure(const MediationAdPtr& ad, const MediationErrorPtr& error);
AdRewardGrantedResult OfReward(const MediationAdPtr& ad, const MediationReward& reward);
}

// Waits for one kind of callback of one ad unit. Units of a format share their callbacks, so it ignores the others.
template <class T, auto Source, auto Mapper>
class MaxSdkHandler : public EventHandler<T>
{
public:
    MaxSdkHandler(std::shared_ptr<MaxFormatCallbacks> callbacks, std::string adUnit)
        : AdUnit(std::move(adUnit)),
          _callbacks(std::move(callbacks))
    {
        (*_callbacks.*Source).Add(this, [](MaxSdkHandler& self, const auto&... values) { self.OnCallback(values...); });
    }

    const std::string AdUnit;

    void Dispose() override { (*_callbacks.*Source).RemoveAll(this); }

private:
    template <class... Native>
    void OnCallback(const std::string& adUnit, const Native&... native)
    {
        if (adUnit == AdUnit)
            this->OnEvent(Mapper(native...));
    }

    std::shared_ptr<MaxFormatCallbacks> _callbacks;
};

using MaxFullscreenLoadSuccessHandler = MaxSdkHandler<AdResult, &MaxFormatCallbacks::AdLoaded, MaxResults::OfAd>;
using MaxFullscreenLoadFailedHandler =
    MaxSdkHandler<AdErrorResult, &MaxFormatCallbacks::AdLoadFailed, MaxResults::OfError>;
using MaxFullscreenCreativeIdHandler =
    MaxSdkHandler<AdReviewResult, &MaxFormatCallbacks::AdCreativeIdGenerated, MaxResults::OfReview>;
using MaxFullscreenReloadedHandler =
    MaxSdkHandler<AdExpiredResult, &MaxFormatCallbacks::AdExpiredAdReloaded, MaxResults::OfExpiry>;
using MaxFullscreenHiddenHandler = MaxSdkHandler<AdResult, &MaxFormatCallbacks::AdHidden, MaxResults::OfAd>;
using MaxFullscreenDisplayFailedHandler =
    MaxSdkHandler<AdDisplayFailedResult, &MaxFormatCallbacks::AdDisplayFailed, MaxResults::OfDisplayFailure>;
using MaxFullscreenReceivedRewardHandler =
    MaxSdkHandler<AdRewardGrantedResult, &MaxFormatCallbacks::AdReceivedReward, MaxResults::OfReward>;
using MaxFullscreenRevenueHandler = MaxSdkHandler<AdResult, &MaxFormatCallbacks::AdRevenuePaid, MaxResults::OfAd>;
using MaxFullscreenClickedHandler = MaxSdkHandler<AdResult, &MaxFormatCallbacks::AdClicked, MaxResults::OfAd>;

// Banners use the same handlers; only the callbacks object that they listen to is another one.
using MaxBannerLoadSuccessHandler = MaxFullscreenLoadSuccessHandler;
using MaxBannerLoadFailureHandler = MaxFullscreenLoadFailedHandler;
using MaxBannerCreativeIdHandler = MaxFullscreenCreativeIdHandler;
using MaxBannerRevenueHandler = MaxFullscreenRevenueHandler;
using MaxBannerClickedHandler = MaxFullscreenClickedHandler;

// Makes a handler for the ad unit of a configuration.
template <class Handler>
auto MaxHandlerFactory(std::shared_ptr<MaxFormatCallbacks> callbacks)
{
    return [callbacks](const auto& configuration)
    { return std::make_unique<Handler>(callbacks, configuration.AdUnit()); };
}
