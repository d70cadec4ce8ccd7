#include "services/ads/LocalMediation.h"

#include "base/json/JsonText.h"
#include "base/text/Letters.h"
#include "engine/frame/Clocks.h"
#include "services/device/Device.h"

#include <algorithm>

// This file loads advertisements of all formats, and shows those that cover the screen.

namespace
{
constexpr double BannerLoadSeconds = 0.1;
constexpr double InstantLoadSeconds = 0.001;
constexpr double SkippedVideoSeconds = 3;

MediationErrorPtr MakeMediationError(int code, std::string message, double seconds = 0)
{
    return std::make_shared<const MediationError>(
        MediationError{.Code = code, .Message = std::move(message), .LatencyMillis = int64_t(seconds * 1000)});
}

// The lowest accepted price, or 0 if the parameter is "null" or not a number.
double FloorOf(const LocalMediation::Unit& unit)
{
    const auto floor = unit.Parameters.find(LocalMediation::FloorKey);
    return floor == unit.Parameters.end() ? 0 : JsonText::Real(floor->second).value_or(0) / 1000;
}
}

void LocalMediation::LoadAd(MediationFormat format, const std::string& adUnit)
{
    Unit& unit = UnitOf(format, adUnit);
    if (std::exchange(unit.IsLoading, true))
        return;
    AddLogEntry("load", &unit);

    const double seconds = format == MediationFormat::Banner ? BannerLoadSeconds
                           : _switches.AreLoadsInstant       ? InstantLoadSeconds
                                                             : _random.Range(0.5f, 1.f);
    RunAfter(
        seconds,
        [this, &unit, seconds, generation = unit.Generation]
        {
            if (generation == unit.Generation)
                FinishLoad(unit, seconds);
        });
}

void LocalMediation::FinishLoad(Unit& unit, double seconds)
{
    unit.IsLoading = false;
    MediationCallbacks& callbacks = Callbacks(unit.Format);
    if (!unit.Ad || IsWithheld(unit))
    {
        if (const int code = FindLoadError(unit))
        {
            const auto error = MakeMediationError(code, "No advertisement could be loaded", seconds);
            return Send("failed", &unit, 0, [&callbacks, &unit, error] { callbacks.OnAdLoadFailed(unit.Id, error); });
        }
        TakeNewAd(unit, seconds);
    }
    Send(
        "loaded", &unit, 0,
        [&callbacks, &unit, ad = unit.Ad]
        {
            callbacks.OnAdLoaded(unit.Id, ad);
            callbacks.OnAdReviewCreativeIdGenerated(unit.Id, ad->CreativeIdentifier, ad);
        });
}

int LocalMediation::FindLoadError(const Unit& unit)
{
    if (!std::ranges::count(KnownUnits(unit.Format), unit.Id))
        return MediationErrors::InvalidAdUnit;
    if (const int code = _switches.ErrorOf(unit.Format, unit.Id))
        return code;
    if (unit.Format == MediationFormat::Banner && !unit.IsCreated)
        return MediationErrors::Unspecified;
    if (!_device.IsConnected)
        return MediationErrors::LoadFailed;

    const double fill = _switches.FillOf(unit.Format, unit.Id);
    const bool isFilled = fill >= 1 || _random.Range(0.f, 1.f) < fill;
    // A price that equals the lowest accepted one must not be refused because of rounding.
    const bool isTooCheap = _switches.PriceOf(unit.Format, unit.Id) < FloorOf(unit) * (1 - 1e-12);
    return !isFilled || isTooCheap || IsWithheld(unit) ? MediationErrors::NoFill : 0;
}

void LocalMediation::TakeNewAd(Unit& unit, double seconds)
{
    CardRotation& rotation = _cardRotations[unit.Format];
    std::string card = HouseCards[rotation.Next++ % HouseCards.size()];
    if (card == rotation.LastShown)
        card = HouseCards[rotation.Next++ % HouseCards.size()];

    const auto latency = int64_t(seconds * 1000);
    const auto response = std::make_shared<const MediationNetworkResponse>(MediationNetworkResponse{
        .AdLoadState = 1,
        .Network = std::make_shared<const MediatedNetwork>(MediatedNetwork{.Name = "House", .InitializationStatus = 1}),
        .LatencyMillis = latency});
    unit.LoadedAt = _clocks.RealTime();
    unit.Ad = std::make_shared<const MediationAd>(MediationAd{
        .AdUnitIdentifier = unit.Id,
        .AdFormat = unit.Format == MediationFormat::Interstitial ? "INTER" : ToUpper(EnumName(unit.Format)),
        .NetworkName = "House",
        .Placement = unit.Format == MediationFormat::Banner ? unit.Placement : "",
        .CreativeIdentifier = card,
        .Revenue = _switches.PriceOf(unit.Format, unit.Id),
        .RevenuePrecision = "exact",
        .Waterfall = std::make_shared<const MediationWaterfall>(
            MediationWaterfall{.Name = "House", .NetworkResponses = std::vector{response}, .LatencyMillis = latency}),
        .LatencyMillis = latency});
}

void LocalMediation::ReplaceExpiredAd(Unit& unit)
{
    if (!unit.Ad || _switches.Expire <= 0 || _clocks.RealTime() - unit.LoadedAt < _switches.Expire)
        return;
    const MediationAdPtr expired = unit.Ad;
    TakeNewAd(unit, 0);
    AddLogEntry("expired", &unit);
    Callbacks(unit.Format).OnExpiredAdReloaded(unit.Id, expired, MediationAdPtr(unit.Ad));
}

void LocalMediation::DropAd(MediationFormat format, const std::string& adUnit)
{
    UnitOf(format, adUnit).Ad = nullptr;
    // Also allows the card that was shown last, because it may be the only one that is not blocked.
    _cardRotations[format].LastShown.clear();
}

bool LocalMediation::IsWithheld(const Unit& unit) const
{
    return unit.Format == MediationFormat::Rewarded && _switches.AreVideosWithheld;
}

bool LocalMediation::IsAdReady(MediationFormat format, const std::string& adUnit) const
{
    const Unit* unit = FindUnit(format, adUnit);
    return unit && unit->Ad && !IsWithheld(*unit);
}

void LocalMediation::ShowAd(
    MediationFormat format, const std::string& adUnit, const std::string& placement, const std::string& customData)
{
    Unit& unit = UnitOf(format, adUnit);
    unit.Placement = placement;
    unit.CustomData = customData;
    AddLogEntry("show", &unit, ++unit.Shows);

    const bool isReady = IsAdReady(format, adUnit);
    std::shared_ptr<MediationAd> ad;
    if (isReady)
    {
        ad = std::make_shared<MediationAd>(*std::exchange(unit.Ad, nullptr));
        ad->Placement = placement;
    }
    if (isReady && !_switches.ShowFails && !_presenter.IsCovered())
    {
        Present(&unit, ad);
        return;
    }
    const auto error = MakeMediationError(MediationErrors::DisplayFailed, "The advertisement could not be shown");
    Send(
        "displayFailed", &unit, unit.Shows,
        [this, &unit, error, ad] { Callbacks(unit.Format).OnAdDisplayFailed(unit.Id, error, ad); });
}

Task<> LocalMediation::Present(Unit* unit, MediationAdPtr ad)
{
    const int show = unit->Shows;
    MediationCallbacks* callbacks = &Callbacks(unit->Format);
    _cardRotations[unit->Format].LastShown = ad->CreativeIdentifier;
    AddLogEntry("displayed", unit, show);
    callbacks->OnAdDisplayed(unit->Id, ad);

    HouseAdRequest request{.Card = ad->CreativeIdentifier, .IsVideo = unit->Format == MediationFormat::Rewarded};
    if (_switches.Viewer != AdViewer::Hand)
        request.SimulatedSeconds =
            request.IsVideo && _switches.Viewer == AdViewer::Skip ? SkippedVideoSeconds : request.Seconds();
    AddLogEntry("opened", unit, show);
    const HouseAdResult result = co_await _presenter.ShowCard(request);
    AddLogEntry(result.IsWatched ? "watched" : "closed", unit, show);

    Send("revenue", unit, show, [=] { callbacks->OnAdRevenuePaid(unit->Id, ad); });
    if (result.IsClicked)
        Send("clicked", unit, show, [=] { callbacks->OnAdClicked(unit->Id, ad); });
    if (result.IsWatched && request.IsVideo)
        Send("reward", unit, show, [=] { callbacks->OnAdReceivedReward(unit->Id, {"reward", 1}, ad); });
    Send("hidden", unit, show, [=] { callbacks->OnAdHidden(unit->Id, ad); });
}
