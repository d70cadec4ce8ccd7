#include "services/ads/LocalMediation.h"

#include "engine/frame/Clocks.h"

#include <algorithm>

// This file shows banners. The strip is always at the lower edge; position, width and colour are stored but have no
// effect.

namespace
{
constexpr double BannerRefreshSeconds = 30;
}

void LocalMediation::CreateBanner(const std::string& adUnit, MediationBannerPosition position)
{
    Banner(adUnit).Position = position;
    Create(Banner(adUnit));
}

void LocalMediation::CreateBanner(const std::string& adUnit, float x, float y)
{
    Banner(adUnit).Position = Vec2{x, y};
    Create(Banner(adUnit));
}

void LocalMediation::Create(Unit& banner)
{
    if (!std::exchange(banner.IsCreated, true))
        LoadAd(MediationFormat::Banner, banner.Id);
}

void LocalMediation::ShowBanner(const std::string& adUnit)
{
    Unit& banner = Banner(adUnit);
    if (!banner.IsCreated || std::exchange(banner.IsShown, true))
        return;
    banner.RefreshAt = _clocks.RealTime() + BannerRefreshSeconds;
    UpdateStrip();
}

void LocalMediation::HideBanner(const std::string& adUnit)
{
    Banner(adUnit).IsShown = false;
    UpdateStrip();
}

void LocalMediation::DestroyBanner(const std::string& adUnit)
{
    Unit& banner = Banner(adUnit);
    ++banner.Generation;
    banner.IsCreated = banner.IsShown = banner.IsLoading = false;
    banner.Ad = banner.BannerAd = nullptr;
    UpdateStrip();
}

void LocalMediation::SetBannerAutoRefresh(const std::string& adUnit, bool isEnabled)
{
    Unit& banner = Banner(adUnit);
    if (!std::exchange(banner.IsAutoRefreshing, isEnabled))
        banner.RefreshAt = _clocks.RealTime() + BannerRefreshSeconds;
}

void LocalMediation::SetBannerPlacement(const std::string& adUnit, const std::string& placement)
{
    Banner(adUnit).Placement = placement;
}

void LocalMediation::SetBannerBackgroundColor(const std::string& adUnit, Color color)
{
    Banner(adUnit).Background = color;
}

void LocalMediation::SetBannerCustomData(const std::string& adUnit, const std::string& customData)
{
    Banner(adUnit).CustomData = customData;
}

bool LocalMediation::HasBannerAd() const
{
    return std::ranges::any_of(_units, [](const auto& entry) { return entry.second.BannerAd != nullptr; });
}

void LocalMediation::UpdateBanner(Unit& banner)
{
    // The first picture moves the rest of the screen, so it waits until no finger is down.
    if (banner.Ad && (banner.BannerAd || !_presenter.IsScreenTouched()))
    {
        banner.BannerAd = std::exchange(banner.Ad, nullptr);
        banner.IsBannerAdSeen = false;
    }
    if (banner.IsShown && banner.IsAutoRefreshing && _clocks.RealTime() >= banner.RefreshAt)
    {
        banner.RefreshAt = _clocks.RealTime() + BannerRefreshSeconds;
        LoadAd(MediationFormat::Banner, banner.Id);
    }
}

void LocalMediation::UpdateStrip()
{
    const auto shown =
        std::ranges::find_if(_units, [](const auto& entry) { return entry.second.IsShown && entry.second.BannerAd; });
    Unit* banner = shown == _units.end() ? nullptr : &shown->second;
    const MediationAdPtr picture = banner ? banner->BannerAd : nullptr;
    if (std::exchange(_strip, picture) == picture)
        return;
    if (!banner)
        return _presenter.SetBannerCard("", {});

    _presenter.SetBannerCard(
        _strip->CreativeIdentifier,
        {this, [banner](LocalMediation& self)
         { self.NotifyForShownAd("clicked", self.Callbacks(MediationFormat::Banner).OnAdClicked, *banner); }});
    if (std::exchange(banner->IsBannerAdSeen, true))
        return;
    _cardRotations[MediationFormat::Banner].LastShown = _strip->CreativeIdentifier;
    AddLogEntry("strip", banner);
    NotifyForShownAd("revenue", Callbacks(MediationFormat::Banner).OnAdRevenuePaid, *banner);
}

void LocalMediation::NotifyForShownAd(
    const std::string& event, Event<std::string, MediationAdPtr>& callback, const Unit& banner)
{
    const auto ad = std::make_shared<MediationAd>(*banner.BannerAd);
    ad->Placement = banner.Placement;
    Send(event, &banner, 0, [&callback, ad] { callback(ad->AdUnitIdentifier, ad); });
}
