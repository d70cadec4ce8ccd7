#pragma once

#include "ads/contract/AdRecords.h"
#include "ads/contract/BannerShowParams.h"
#include "services/ads/MediationRecords.h"

// From the records of the mediation to those of the ad library. What is missing stays missing.

namespace MaxInitializeMapper
{
std::optional<InitializeInfoDTO> ToDto(const MediationConfigurationPtr& configuration);
}

namespace MaxAdInfoMapper
{
std::optional<AdInfoDTO> ToDto(const MediationAdPtr& ad);
// What cannot be a price is 0.
Decimal ToRevenue(double revenue);
}

namespace MaxErrorInfoMapper
{
std::optional<ErrorInfoDTO> ToDto(const MediationErrorPtr& error);
}

namespace MaxWaterfallInfoMapper
{
std::optional<WaterfallInfoDTO> ToDto(const std::shared_ptr<const MediationWaterfall>& waterfall);
}

namespace MaxNetworkResponseInfoMapper
{
std::optional<NetworkResponseInfoDTO> ToDto(const std::shared_ptr<const MediationNetworkResponse>& response);
}

namespace MaxMediatedNetworkInfoMapper
{
std::optional<MediatedNetworkInfoDTO> ToDto(const std::shared_ptr<const MediatedNetwork>& network);
}

namespace MaxRewardMapper
{
RewardDTO ToDto(const MediationReward& reward);
}

namespace MaxBannerPositionMapper
{
// A location that is none of the nine is an error.
MediationBannerPosition ToMaxOld(BannerLocation location);
}
