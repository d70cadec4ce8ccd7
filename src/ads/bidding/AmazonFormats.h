#pragma once

#include "ads/AdFormat.h"
#include "ads/bidding/AmazonConfiguration.h"
#include "services/ads/HeaderBiddingSdk.h"
#include "services/ads/MediationSdk.h"

// One slot of the header-bidding network: asks for one pre-bid and hands its answer to all ad units of its format.
class AmazonFormat : public Object
{
public:
    AmazonFormat(IHeaderBiddingSdk& bidding, IMediationSdk& mediation, AdFormat format, PreBidRequest request);

    AdFormat Format() const { return _format; }
    // Sends the request; the answer arrives later. Does nothing without a slot id.
    void Initialize(std::vector<std::string> adUnits);

private:
    void OnRequestSuccess(const std::any& response) { SetLocalExtraParameter(AmazonConsts::AdResponseKey, response); }
    void OnRequestFailed(const std::any& error) { SetLocalExtraParameter(AmazonConsts::AdErrorKey, error); }
    void SetLocalExtraParameter(const std::string& key, const std::any& value);

    IHeaderBiddingSdk& _bidding;
    IMediationSdk& _mediation;
    AdFormat _format;
    PreBidRequest _request;
    std::vector<std::string> _adUnits;
};

// The formats of a configuration by slot id. If two slots have the same id, the first one counts.
class AmazonFormatFactory
{
public:
    AmazonFormatFactory(AmazonConfiguration configuration, IHeaderBiddingSdk& bidding, IMediationSdk& mediation);

    // One for each slot that is switched on.
    std::vector<AmazonFormat*> TryGetFormats();

private:
    AmazonConfiguration _configuration;
    std::map<std::string, AmazonFormat> _formats;
};
