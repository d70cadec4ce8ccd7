#pragma once

#include "game/analytics/conversion/ConversionDataSetter.h"

class Json;

// Reads what the attribution service says about the installation. Its values overwrite what is stored.
class ConversionHandlerAppsflyer
{
public:
    ConversionHandlerAppsflyer(ConversionDataSetter& setter, const ConversionDataProviderParams& params);

    void OnConversionDataSuccess(const std::string& data);
    void OnConversionDataFailure(const std::string& error);

private:
    void HandleAfConversionDataSuccess(const std::string& data);
    // The service says the same at each start, except whether it is the first.
    bool CheckCachedIgnoreFirstLaunch(const std::string& data) const;
    void CacheSavedMediaSourceParams();
    void SetProperties(const Json& data);
    void SetMediaSource(const std::string& source);
    void SetUnknownWithoutData();

    ConversionDataSetter& _conversionDataSetter;
    const ConversionDataProviderParams& _params;
    std::string _cachedConversionData;
};
