#include "game/advertising/formats/AdBannerController.h"

#include "ads/providers/IAdProvider.h"
#include "base/log/Dbg.h"
#include "game/advertising/AdConsts.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/AdvertisingRules.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "services/ads/MediationSdk.h"

const AdPlacementIntervals& AdBannerController::IntervalsIn(const AdvertisingConfig& config) const
{
    return config.BanerIntervals;
}

bool AdBannerController::CanShow(BannerPlacements) const
{
    return _advertise->IsInitialized() && !_player.NoAds() && !_advertise->IsNoAdsOverridden && IsTimeToShow();
}

Task<bool> AdBannerController::ShowAsync(BannerPlacements placement, bool isIgnoreDialogs)
{
    const auto refuse = [](const char* reason)
    {
        Dbg::Log(AdConsts::VOr2Tag, reason);
        return false;
    };
    if (!CanShow(placement))
        co_return refuse("CanShow() returns FALSE");
    if (!isIgnoreDialogs && _dialogs->IsExistDialogs())
        co_return refuse("Blocked by dialogs");
    _placement = placement;
    auto* provider = _advertise->Banner();
    if (!provider)
        co_return refuse("provider == null");

    Dbg::Log(AdConsts::VOr2Tag, "ShowAsync OK");
    SetWanted(true);
    try
    {
        // Without further options, the banner adapts its size and appears at the bottom centre.
        co_await provider->Show(PlacementsHelper::Convert(placement));
    }
    catch (const TaskCancelled&)
    {
        co_return false;
    }
    catch (const std::exception& error)
    {
        Dbg::LogError(AdConsts::VOr2Tag, error.what());
        co_return false;
    }
    StartCooldown();
    co_return true;
}

Task<> AdBannerController::HideAsync()
{
    if (!_advertise->IsInitialized() || !_advertise->Banner())
        co_return;
    SetWanted(false);
    try
    {
        co_await _advertise->Banner()->Hide();
    }
    catch (const TaskCancelled&)
    {
        // The advertisements have been shut down.
    }
    catch (const std::exception& error)
    {
        Dbg::LogError(AdConsts::VOr2Tag, error.what());
    }
}

void AdBannerController::LateTick()
{
    if (_isWanted && _player.NoAds())
        Hide();
    SetWanted(_isWanted);
}

void AdBannerController::SetWanted(bool isWanted)
{
    _isWanted = isWanted;
    const bool isVisible = isWanted && _sdk->HasBannerAd();
    if (std::exchange(_isVisible, isVisible) != isVisible)
        OnVisibleChanged(isVisible);
}
