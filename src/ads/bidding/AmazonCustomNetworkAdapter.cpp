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
        // Ads go on without it; the next attempt of the mediation tries again.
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
