#pragma once

#include "game/analytics/conversion/ConversionHandlerAppsflyer.h"
#include "game/analytics/conversion/ConversionHandlerPlayInstall.h"

class AfMediaSourcesRemoteConfig;
class ConversionDataUserProperty;
class PlayInstallReferrerProvider;

// Combines the attribution service's data and the store's referrer, which share one setter.
class ConversionDataProvider : public Object, public IConversionDataProvider
{
public:
    ConversionDataProvider(ConversionDataProviderParams params, PlayInstallReferrerProvider& referrer);

    void OnConversionDataSuccess(const std::string& data) override;
    void OnConversionDataFailure(const std::string& error) override;
    void CachePlayInstallReferrer() override;
    void HandleSyncRemoteConfig() override;

private:
    const ConversionDataProviderParams _params;
    PlayInstallReferrerProvider& _referrer;
    ConversionDataSetter _setter{_params};
    ConversionHandlerAppsflyer _conversionHandlerAppsflyer{_setter, _params};
    ConversionHandlerPlayInstall _conversionHandlerPlayInstall{_setter, _params};
};

// The provider that the game uses. It saves with the player's data and reports to the app metrics.
class GameConversionDataProvider : public ConversionDataProvider
{
public:
    GameConversionDataProvider(
        IConversionDataInfoStorageProvider& storage, ConversionDataUserProperty& property,
        const AfMediaSourcesRemoteConfig& sources, PlayInstallReferrerProvider& referrer);
};
