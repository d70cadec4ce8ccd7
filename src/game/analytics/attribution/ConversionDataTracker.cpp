#include "game/analytics/attribution/ConversionDataTracker.h"

#include "engine/frame/Wait.h"
#include "game/analytics/attribution/ConversionDataUserProperty.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/config/RemoteConfigService.h"

Task<> ConversionDataTracker::ProcessConversionData()
{
    _provider.CachePlayInstallReferrer();
    if (_config.IsRemoteDataFetched())
    {
        co_await Wait::Seconds(0.1);
        HandleSyncRemoteConfigConversionData();
    }
    _events.OnRemoteDataFetched.Add(this, &ConversionDataTracker::HandleSyncRemoteConfigConversionData);
}

void ConversionDataTracker::HandleSyncRemoteConfigConversionData()
{
    ConversionDataUserProperty::LogMediaSourceFlowInfo("Sync remote config");
    _provider.HandleSyncRemoteConfig();
}
