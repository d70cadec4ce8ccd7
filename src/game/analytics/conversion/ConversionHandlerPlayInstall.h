#pragma once

#include "base/tasks/Task.h"
#include "game/analytics/conversion/ConversionDataSetter.h"

#include <optional>

// Reads the store's referrer. Its values only fill gaps or replace "Organic".
class ConversionHandlerPlayInstall : public Object
{
public:
    ConversionHandlerPlayInstall(ConversionDataSetter& setter, const ConversionDataProviderParams& game)
        : _conversionDataSetter(setter),
          _game(game)
    {
    }

    void CachePlayInstallReferrer(const std::string& referrer) { _cachedReferrer = referrer; }
    // Once for each table of sources: a referrer that comes later waits for another table or the next start.
    Task<> HandleInstallReferrerAsync();

private:
    // Keeps a table that is new.
    bool IsDuplicateTargetMediaSources();
    void OnInstallReferrerDataReceived(const std::string& referrer);

    ConversionDataSetter& _conversionDataSetter;
    const ConversionDataProviderParams& _game;
    std::optional<TargetMediaSources> _cachedTargetMediaSources;
    std::string _cachedReferrer;
};
