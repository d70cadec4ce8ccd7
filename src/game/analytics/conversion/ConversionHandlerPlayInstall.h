#pragma once

#include "base/tasks/Task.h"
#include "game/analytics/conversion/ConversionDataSetter.h"

#include <optional>

// Reads the store's referrer. Its values only fill gaps or replace "Organic".
class ConversionHandlerPlayInstall : public Object
{
public:
    ConversionHandlerPlayInstall(ConversionDataSetter& setter, const ConversionDataProviderParams& params)
        : _conversionDataSetter(setter),
          _params(params)
    {
    }

    void CachePlayInstallReferrer(const std::string& referrer) { _cachedReferrer = referrer; }
    // Evaluates the referrer once for each new table of media sources. If the referrer arrives later, it has to wait
    // for another table or the next start.
    Task<> HandleInstallReferrerAsync();

private:
    // Also remembers the current table for the next comparison.
    bool IsDuplicateTargetMediaSources();
    void OnInstallReferrerDataReceived(const std::string& referrer);

    ConversionDataSetter& _conversionDataSetter;
    const ConversionDataProviderParams& _params;
    std::optional<TargetMediaSources> _cachedTargetMediaSources;
    std::string _cachedReferrer;
};
