#include "game/advertising/formats/AdInterstitialController.h"

#include "ads/providers/IAdProvider.h"
#include "game/advertising/AdPlaceholderView.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/AdvertisingRules.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "kit/player/PlayerSettings.h"

const AdPlacementIntervals& AdInterstitialController::IntervalsIn(const AdvertisingConfig& config) const
{
    return config.InterstitialIntervals;
}

bool AdInterstitialController::CanShow(InterstitialPlacements placement)
{
    const bool isAskedFor = placement == InterstitialPlacements::InterstitialInsteadOfRewarded;
    const bool isAdFree = _player.NoAds() || _advertise->IsNoAdsOverridden;
    const bool isAllowed = _advertise->IsInitialized() && (isAskedFor || (!isAdFree && IsTimeToShow()));
    const bool isReady = _advertise->IsInitialized() && _advertise->Interstitial()->IsReady();
    _availability = {PlacementsHelper::Convert(placement), BiAnalyticsHelper::GetAdAvailaleStatus(isAllowed, isReady)};
    return isAllowed && isReady;
}

Task<std::optional<FullscreenResult>> AdInterstitialController::Show(InterstitialPlacements placement, bool asRewarded)
{
    if (!CanShow(placement))
        co_return std::nullopt;

    TrackMediaSource();
    _placeholder->AdType = AdPlaceholderView::AdTypeInterstitial;
    if (!asRewarded)
        SendAdAvailable();

    const auto result = co_await _advertise->Interstitial()->Show(PlacementsHelper::Convert(placement));
    if (result.IsSuccess)
        StartCooldown();
    co_return FullscreenResult{result.IsSuccess, result.IsRewardReceived};
}

void AdInterstitialController::TrackMediaSource()
{
    if (_player.TotalLevelId == 11)
    {
        _analytics->TrackMediaSourceLevel11Event();
        _analytics->TrackMediaSourceLevel11ConfigEvent();
    }
    else if (_player.TotalLevelId == 21)
        _analytics->TrackMediaSourceLevel21Event();
}

void AdInterstitialController::SendAdAvailable()
{
    _bi->SendAdAvailable("interstitial", _availability.Placement, _availability.Status);
}
