#include "game/advertising/CompleteLevelInterstitial.h"

#include "game/advertising/AdsController.h"
#include "game/advertising/AdsPlayerSettings.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"

CompleteLevelInterstitial::CompleteLevelInterstitial(
    AdsController& ads, AdsPlayerSettings& settings, PromotionsDialogPlacementController& promotions)
    : _ads(ads),
      _settings(settings),
      _promotions(promotions)
{
}

Task<> CompleteLevelInterstitial::ShowAd(InterstitialPlacements placement)
{
    if (!_ads.CanShow(placement))
    {
        _settings.LastShowCreativeType = AdCreativeType::None;
        _ads.Interstitial().SendAdAvailable();
        co_return;
    }

    _settings.LastShowCreativeType = AdCreativeType::Interstitial;
    std::optional<FullscreenResult> result;
    try
    {
        result = co_await _ads.Interstitial().Show(placement, false);
    }
    catch (...)
    {
        _settings.LastShowCreativeType = AdCreativeType::None;
        throw;
    }
    _settings.LastShowCreativeType = AdCreativeType::None;

    if (result && result->IsSuccess)
        _promotions.TriggerPlacement(DialogPlacementType::AfterInterstitial);
}
