#include "game/advertising/formats/AdRewardedController.h"

#include "ads/providers/IAdProvider.h"
#include "game/advertising/AdConsts.h"
#include "game/advertising/AdPlaceholderView.h"
#include "game/advertising/AdsPlayerSettings.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/formats/AdInterstitialController.h"
#include "game/advertising/reports/AdAnalyticsService.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"

AdRewardedController::AdRewardedController(
    Advertise& advertise, AdPlaceholderView& placeholder, AdsPlayerSettings& settings, AdAnalyticsService& watchdog,
    BiAnalyticsHelper& bi)
    : _advertise(advertise),
      _placeholder(placeholder),
      _settings(settings),
      _watchdog(watchdog),
      _bi(bi)
{
}

bool AdRewardedController::CanShow(RewardedPlacements placement)
{
    const bool isInitialized = _advertise.IsInitialized();
    const bool isReady = isInitialized && _advertise.Rewarded()->IsReady();
    _availability = {
        PlacementsHelper::Convert(placement), BiAnalyticsHelper::GetAdAvailaleStatus(isInitialized, isReady)};
    return isReady;
}

Task<std::optional<FullscreenResult>> AdRewardedController::Show(RewardedPlacements placement)
{
    std::optional<FullscreenResult> result;
    std::exception_ptr error;
    try
    {
        if (CanShow(placement))
        {
            _placeholder.AdType = AdPlaceholderView::AdTypeRewarded;
            _settings.LastShowCreativeType = AdCreativeType::Rewarded;
            _watchdog.StartWatchdog();
            const auto shown = co_await _advertise.Rewarded()->Show(PlacementsHelper::Convert(placement));
            result = {shown.IsSuccess, shown.IsRewardReceived};
        }
    }
    catch (...)
    {
        error = std::current_exception();
    }

    // Left set, it would make the next start report a video that was not on the screen.
    _settings.LastShowCreativeType = AdCreativeType::None;
    if (error)
        std::rethrow_exception(error);
    co_return result;
}

void AdRewardedController::SendAdAvailable()
{
    _bi.SendAdAvailable("rewarded", _availability.Placement, _availability.Status);
}

AdRewardedOrStitialController::AdRewardedOrStitialController(
    AdRewardedController& rewarded, AdInterstitialController& interstitial)
    : _rewarded(rewarded),
      _interstitial(interstitial)
{
}

// Both are asked, so that both have something to report.
bool AdRewardedOrStitialController::CanShow(RewardedPlacements placement)
{
    const bool hasVideo = _rewarded.CanShow(placement);
    const bool hasInterstitial = _interstitial.CanShow(AdConsts::StitialInsteadOfRewarded);
    return hasVideo || hasInterstitial;
}

Task<std::optional<FullscreenResult>> AdRewardedOrStitialController::Show(RewardedPlacements placement)
{
    if (!CanShow(placement))
        co_return std::nullopt;
    if (_rewarded.CanShow(placement))
        co_return co_await _rewarded.Show(placement);
    const auto result = co_await _interstitial.Show(AdConsts::StitialInsteadOfRewarded, true);
    co_return RewardedInterstitialShowResult(result);
}

void AdRewardedOrStitialController::SendAdAvailable()
{
    _rewarded.SendAdAvailable();
    _interstitial.SendAdAvailable();
}
