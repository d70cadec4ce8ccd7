#include "ads/bidding/AmazonCustomNetworkAdapter.h"

#include "ads/configuration/AdSettings.h"

AmazonCustomNetworkAdapter::AmazonCustomNetworkAdapter(
    AmazonConfiguration configuration, IHeaderBiddingSdk& bidding, IMediationSdk& mediation)
    : _appId(configuration.AppId),
      _bidding(bidding),
      _amazonFormatFactory(std::move(configuration), bidding, mediation)
{
}

Task<> AmazonCustomNetworkAdapter::InitializeBeforeMediation(const AdSettings&)
{
    if (IsInitialized() || _appId.empty())
        co_return;
    try
    {
        _bidding.Initialize(_appId);
        _isInitializeStarted = true;
    }
    catch (const std::exception&)
    {
        // Ads work without this network, and the next attempt to start the ad library tries it again.
        _isInitializeStarted = false;
    }
}

Task<> AmazonCustomNetworkAdapter::InitializeAfterMediation(const AdSettings& settings)
{
    if (!IsInitialized())
        co_return;
    for (AmazonFormat* format : _amazonFormatFactory.TryGetFormats())
        if (std::vector<std::string> adUnits = settings.GetAdUnitList(format->Format()); !adUnits.empty())
            format->Initialize(std::move(adUnits));
}
