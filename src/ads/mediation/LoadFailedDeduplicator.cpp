#include "ads/mediation/LoadFailedDeduplicator.h"

namespace
{
std::string FingerprintOf(const MediationError& error)
{
    constexpr char unitSeparator = 31;
    const MediationWaterfall* waterfall = error.Waterfall.get();
    const bool hasResponses = waterfall && waterfall->NetworkResponses;
    std::string fingerprint = std::to_string(error.Code);
    for (const std::string& value :
         {error.Message, std::to_string(error.MediatedNetworkErrorCode), error.MediatedNetworkErrorMessage,
          error.AdLoadFailureInfo, std::to_string(error.LatencyMillis), waterfall ? waterfall->Name : "",
          waterfall ? waterfall->TestName : "", waterfall ? std::to_string(waterfall->LatencyMillis) : "",
          hasResponses ? std::to_string(waterfall->NetworkResponses->size()) : ""})
        fingerprint += unitSeparator + value;
    return fingerprint;
}
}

LoadFailedDeduplicator::LoadFailedDeduplicator(int64_t windowMs, std::function<int64_t()> nowMs)
    : _windowMs(windowMs),
      _nowMs(std::move(nowMs))
{
}

bool LoadFailedDeduplicator::IsDuplicate(const std::string& adUnitId, const MediationError* error)
{
    if (!error)
        return false;
    Entry entry{FingerprintOf(*error), _nowMs()};
    const auto last = _lastFailures.find(adUnitId);
    if (last != _lastFailures.end() && last->second.Fingerprint == entry.Fingerprint &&
        entry.TimeMs - last->second.TimeMs <= _windowMs)
    {
        _lastFailures.erase(last);
        return true;
    }
    _lastFailures[adUnitId] = std::move(entry);
    return false;
}
