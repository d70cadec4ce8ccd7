#include "ads/mediation/MaxSdkHandlers.h"

#include "ads/mediation/MaxMappers.h"

AdResult MaxResults::OfAd(const MediationAdPtr& ad)
{
    return {MaxAdInfoMapper::ToDto(ad)};
}

AdErrorResult MaxResults::OfError(const MediationErrorPtr& error)
{
    return {MaxErrorInfoMapper::ToDto(error)};
}

AdReviewResult MaxResults::OfReview(const std::string& creativeId, const MediationAdPtr& ad)
{
    return {MaxAdInfoMapper::ToDto(ad), creativeId};
}

AdExpiredResult MaxResults::OfExpiry(const MediationAdPtr& expired, const MediationAdPtr& reloaded)
{
    return {MaxAdInfoMapper::ToDto(expired), MaxAdInfoMapper::ToDto(reloaded)};
}

AdDisplayFailedResult MaxResults::OfDisplayFailure(const MediationAdPtr& ad, const MediationErrorPtr& error)
{
    return {MaxAdInfoMapper::ToDto(ad), MaxErrorInfoMapper::ToDto(error)};
}

AdRewardGrantedResult MaxResults::OfReward(const MediationAdPtr& ad, const MediationReward& reward)
{
    return {MaxAdInfoMapper::ToDto(ad), MaxRewardMapper::ToDto(reward)};
}
