#include "ads/mediation/MaxMappers.h"

#include <cmath>

std::optional<InitializeInfoDTO> MaxInitializeMapper::ToDto(const MediationConfigurationPtr& configuration)
{
    if (!configuration)
        return std::nullopt;
    return InitializeInfoDTO{
        configuration->IsSuccessfullyInitialized, configuration->CountryCode, configuration->IsTestModeEnabled};
}

std::optional<AdInfoDTO> MaxAdInfoMapper::ToDto(const MediationAdPtr& ad)
{
    if (!ad)
        return std::nullopt;
    return AdInfoDTO{
        .AdUnitIdentifier = ad->AdUnitIdentifier,
        .AdFormat = ad->AdFormat,
        .NetworkName = ad->NetworkName,
        .NetworkPlacement = ad->NetworkPlacement,
        .Placement = ad->Placement,
        .CreativeIdentifier = ad->CreativeIdentifier,
        .Revenue = ToRevenue(ad->Revenue),
        .RevenuePrecision = ad->RevenuePrecision,
        .WaterfallInfo = MaxWaterfallInfoMapper::ToDto(ad->Waterfall),
        .LatencyMillis = ad->LatencyMillis,
        .DspName = ad->DspName};
}

Decimal MaxAdInfoMapper::ToRevenue(double revenue)
{
    return std::isfinite(revenue) && revenue > 0 ? Decimal::FromDouble(revenue) : Decimal();
}

std::optional<ErrorInfoDTO> MaxErrorInfoMapper::ToDto(const MediationErrorPtr& error)
{
    if (!error)
        return std::nullopt;
    return ErrorInfoDTO{
        .Code = error->Code,
        .Message = error->Message,
        .MediatedNetworkErrorCode = error->MediatedNetworkErrorCode,
        .MediatedNetworkErrorMessage = error->MediatedNetworkErrorMessage,
        .AdLoadFailureInfo = error->AdLoadFailureInfo,
        .waterfallInfoDto = MaxWaterfallInfoMapper::ToDto(error->Waterfall),
        .LatencyMillis = error->LatencyMillis};
}

std::optional<WaterfallInfoDTO> MaxWaterfallInfoMapper::ToDto(
    const std::shared_ptr<const MediationWaterfall>& waterfall)
{
    if (!waterfall)
        return std::nullopt;
    WaterfallInfoDTO dto;
    dto.Name = waterfall->Name;
    dto.TestName = waterfall->TestName;
    dto.LatencyMillis = waterfall->LatencyMillis;
    // A missing response becomes an empty one, so that the others keep their positions.
    if (waterfall->NetworkResponses)
        for (const auto& response : *waterfall->NetworkResponses)
            dto.NetworkResponses.push_back(
                MaxNetworkResponseInfoMapper::ToDto(response).value_or(NetworkResponseInfoDTO()));
    return dto;
}

std::optional<NetworkResponseInfoDTO> MaxNetworkResponseInfoMapper::ToDto(
    const std::shared_ptr<const MediationNetworkResponse>& response)
{
    if (!response)
        return std::nullopt;
    return NetworkResponseInfoDTO{
        .AdLoadState = response->AdLoadState,
        .MediatedNetwork = MaxMediatedNetworkInfoMapper::ToDto(response->Network),
        .Credentials = response->Credentials,
        .IsBidding = response->IsBidding,
        .LatencyMillis = response->LatencyMillis,
        .Error = MaxErrorInfoMapper::ToDto(response->Error)};
}

std::optional<MediatedNetworkInfoDTO> MaxMediatedNetworkInfoMapper::ToDto(
    const std::shared_ptr<const MediatedNetwork>& network)
{
    if (!network)
        return std::nullopt;
    return MediatedNetworkInfoDTO{
        network->Name, network->AdapterClassName, network->AdapterVersion, network->SdkVersion,
        network->InitializationStatus};
}

RewardDTO MaxRewardMapper::ToDto(const MediationReward& reward)
{
    return {reward.Label, reward.Amount};
}

MediationBannerPosition MaxBannerPositionMapper::ToMaxOld(BannerLocation location)
{
    if (location < BannerLocation::TopLeft || location > BannerLocation::BottomRight)
        throw RangeError("location " + std::to_string(int(location)) + " is no place for a banner");
    return MediationBannerPosition(location);
}
