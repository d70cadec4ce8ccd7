#pragma once

#include "ads/contract/AdRecords.h"
#include "ads/kernel/ContextContainer.h"
#include "base/random/Guid.h"

// The ad that a provider is loading, holding or showing.
class AdStateContext : public BaseStateContext
{
public:
    using BaseStateContext::BaseStateContext;

    void RenewTrackingId() { TrackingId = NewGuid(); }
    std::optional<int> ErrorCode() const { return errorInfoDto ? std::optional(errorInfoDto->Code) : std::nullopt; }

    // Describes the loaded ad. Updated when its revenue is paid or the service replaces the ad.
    std::optional<AdInfoDTO> adInfoDto;
    // The error of the last load, if it failed.
    std::optional<ErrorInfoDTO> errorInfoDto;
    std::string TrackingId = NewGuid();
};
