#pragma once

#include "ads/bidding/AmazonFormats.h"
#include "ads/contract/CustomNetworks.h"

// The header-bidding network: it is started before the mediation and asked for its pre-bids once, after it.
class AmazonCustomNetworkAdapter : public ICustomNetwork
{
public:
    AmazonCustomNetworkAdapter(AmazonConfiguration configuration, IHeaderBiddingSdk& bidding, IMediationSdk& mediation);

    bool IsInitialized() const override { return _isInitializeStarted && _bidding.IsInitialized(); }
    Task<> InitializeBeforeMediation(const AdSettings& settings) override;
    Task<> InitializeAfterMediation(const AdSettings& settings) override;

private:
    std::string _appId;
    IHeaderBiddingSdk& _bidding;
    AmazonFormatFactory _amazonFormatFactory;
    bool _isInitializeStarted = false;
};
