#include "ads/bidding/AmazonFormats.h"

namespace
{
// The number that stands for our mediation service in the network's own list.
constexpr int BiddingMediator = 5;
}

AmazonFormat::AmazonFormat(IHeaderBiddingSdk& bidding, IMediationSdk& mediation, AdFormat format, PreBidRequest request)
    : _bidding(bidding),
      _mediation(mediation),
      _format(format),
      _request(std::move(request))
{
    _request.Mediator = BiddingMediator;
    _request.OnSuccess = {this, &AmazonFormat::OnRequestSuccess};
    _request.OnFailure = {this, &AmazonFormat::OnRequestFailed};
}

void AmazonFormat::Initialize(std::vector<std::string> adUnits)
{
    _adUnits = std::move(adUnits);
    if (!_request.SlotId.empty())
        _bidding.Request(_request);
}

void AmazonFormat::SetLocalExtraParameter(const std::string& key, const std::any& value)
{
    const MediationFormat format = _format == AdFormat::Banner  ? MediationFormat::Banner
                                   : _format == AdFormat::Inter ? MediationFormat::Interstitial
                                                                : MediationFormat::Rewarded;
    for (const std::string& adUnit : _adUnits)
        _mediation.SetAdLocalExtraParameter(format, adUnit, key, value);
}

AmazonFormatFactory::AmazonFormatFactory(
    AmazonConfiguration configuration, IHeaderBiddingSdk& bidding, IMediationSdk& mediation)
    : _configuration(std::move(configuration))
{
    using Kind = PreBidRequest::Kind;
    const AmazonConfiguration& slots = _configuration;
    const auto add = [&](const std::string& slot, AdFormat format, PreBidRequest request)
    { _formats.try_emplace(slot, bidding, mediation, format, std::move(request)); };

    // Both banner slots send the same request, for the slot that fits the device.
    const PreBidRequest banner = mediation.IsTablet() ? PreBidRequest{Kind::Banner, slots.BannerTabletSlotId, 728, 90}
                                                      : PreBidRequest{Kind::Banner, slots.BannerSlotId, 320, 50};
    add(slots.BannerSlotId, AdFormat::Banner, banner);
    add(slots.BannerTabletSlotId, AdFormat::Banner, banner);
    add(slots.InterstitialSlotId, AdFormat::Inter, {Kind::Interstitial, slots.InterstitialSlotId});
    add(slots.InterstitialVideoSlotId, AdFormat::Inter, {Kind::Video, slots.InterstitialVideoSlotId, 320, 480});
    add(slots.RewardedVideoSlotId, AdFormat::Reward, {Kind::Video, slots.RewardedVideoSlotId, 320, 480});
}

std::vector<AmazonFormat*> AmazonFormatFactory::TryGetFormats()
{
    std::vector<AmazonFormat*> formats;
    for (const std::string& slot : _configuration.GetActiveSlots())
        formats.push_back(&_formats.at(slot));
    return formats;
}
