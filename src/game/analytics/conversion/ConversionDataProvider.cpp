#include "game/analytics/conversion/ConversionDataProvider.h"

#include "game/analytics/attribution/AfMediaSourcesRemoteConfig.h"
#include "game/analytics/attribution/ConversionDataUserProperty.h"
#include "game/analytics/conversion/ConversionDataProviderBuilder.h"
#include "game/analytics/conversion/PlayInstallReferrerProvider.h"

ConversionDataProvider::ConversionDataProvider(
    ConversionDataProviderParams params, PlayInstallReferrerProvider& referrer)
    : _params(std::move(params)),
      _referrer(referrer)
{
}

void ConversionDataProvider::OnConversionDataSuccess(const std::string& data)
{
    _conversionHandlerAppsflyer.OnConversionDataSuccess(data);
}

void ConversionDataProvider::OnConversionDataFailure(const std::string& error)
{
    _conversionHandlerAppsflyer.OnConversionDataFailure(error);
}

void ConversionDataProvider::CachePlayInstallReferrer()
{
    _referrer.GetInstallReferrerInfo(
        {&_conversionHandlerPlayInstall, &ConversionHandlerPlayInstall::CachePlayInstallReferrer});
}

void ConversionDataProvider::HandleSyncRemoteConfig()
{
    _conversionHandlerPlayInstall.HandleInstallReferrerAsync();
}

GameConversionDataProvider::GameConversionDataProvider(
    IConversionDataInfoStorageProvider& storage, ConversionDataUserProperty& property,
    const AfMediaSourcesRemoteConfig& sources, PlayInstallReferrerProvider& referrer)
    : ConversionDataProvider(
          ConversionDataProviderBuilder::Create(
              storage, {&property, &ConversionDataUserProperty::SendConversionProperty}, ValidOrganicName)
              .WithTargetMediaSourcesGetter([&sources] { return sources.GetConfigData(); })
              .WithLogger(&ConversionDataUserProperty::LogMediaSourceFlowInfo)
              .WithExceptionLogger(&ConversionDataUserProperty::HandleMediaSourceFlowException)
              .WithAnalyticsEventSender({&property, &ConversionDataUserProperty::SendAnalyticsEvent})
              .Params(),
          referrer)
{
}
