#include "services/ads/LocalAdBlocker.h"

#include "engine/frame/Wait.h"
#include "services/ads/LocalMediation.h"

#include <algorithm>

namespace
{
std::string DomainOf(const MediationAd& ad)
{
    return ad.CreativeIdentifier + ".invalid";
}
}

void LocalAdBlocker::Initialize(int, BlockerConfiguration configuration)
{
    _configuration = std::move(configuration);
    Start();
}

Task<> LocalAdBlocker::Start()
{
    co_await Wait::NextFrame();
    if (!std::exchange(_isStarted, true))
        for (const MediationFormat format : EnumValues<MediationFormat>())
        {
            const auto inspect = [format](LocalAdBlocker& self, const std::string& unit)
            { self.Inspect(format, unit); };
            _mediation.Callbacks(format).OnAdLoaded.Add(this, inspect);
            _mediation.Callbacks(format).OnExpiredAdReloaded.Add(this, inspect);
        }
    OnInitializationComplete(std::nullopt);
}

bool LocalAdBlocker::IsWatched(MediationFormat format, const std::string& adUnit) const
{
    if (format == MediationFormat::Banner)
        return _configuration.Banners &&
               std::ranges::count(*_configuration.Banners, adUnit, &BlockerConfiguration::Banner::AdUnit);
    const auto& units = format == MediationFormat::Rewarded ? _configuration.Rewarded : _configuration.Interstitials;
    return units && std::ranges::count(*units, adUnit);
}

BlockerAdState LocalAdBlocker::GetAdState(MediationFormat format, const std::string& adUnit) const
{
    const LocalMediation::Unit* unit = _mediation.FindUnit(format, adUnit);
    if (!_isStarted || !unit || !unit->Ad || !IsWatched(format, adUnit))
        return BlockerAdState::Unknown;
    const bool isBlocked =
        _configuration.Debug && std::ranges::count(_configuration.Debug->BlockDomains, DomainOf(*unit->Ad));
    return isBlocked ? BlockerAdState::Blocked : BlockerAdState::Verified;
}

Task<> LocalAdBlocker::Inspect(MediationFormat format, std::string adUnit)
{
    // An incident that comes before the news of the load would be missed, and the unit would keep its advertisement
    // forever.
    co_await Wait::NextFrame();
    if (GetAdState(format, adUnit) != BlockerAdState::Blocked)
        co_return;

    const MediationAdPtr ad = _mediation.FindUnit(format, adUnit)->Ad;
    _mediation.DropAd(format, adUnit);
    OnAdBlocked(std::make_shared<const BlockerIncident>(BlockerIncident{
        .UnitId = adUnit,
        .AdNetwork = ad->NetworkName,
        .CreativeId = ad->CreativeIdentifier,
        .AdFormat = EnumName(format),
        .ShouldLoadNewAd = true,
        .BlockReasons = {"UserDefinedDomain"},
        .UserDefinedDomain = DomainOf(*ad),
        .AnalyzeResult = "Blocked"}));
}
