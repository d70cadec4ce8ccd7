#pragma once

#include "ads/contract/AdRecords.h"
#include "ads/contract/BannerShowParams.h"
#include "services/ads/MediationRecords.h"

// These convert the records of the mediation service to those of the ad library. What is missing stays missing.

namespace MaxInitializeMapper
{
std::optional<InitializeInfoDTO> ToDto(const MediationConfigurationPtr& configuration);
}

namespace MaxAdInfoMapper
{
std::optional<AdInfoDTO> ToDto(const MediationAdPtr& ad);
// Returns 0 for a value that cannot be a price.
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
// Throws if the location is not one of the nine on the screen.
MediationBannerPosition ToMaxOld(BannerLocation location);
}
