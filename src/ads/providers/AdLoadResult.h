#pragma once

#include "ads/contract/AdRecords.h"
#include "base/enums/Enum.h"

ENUM(AdLoadStatuses, Success = 0, Failure = 1, Timeout = 2)

// How a load has ended: with an ad, with an error, or without an answer in time.
struct AdLoadResult
{
    AdLoadStatuses Status = AdLoadStatuses::Failure;
    std::optional<AdInfoDTO> AdInfo;
    std::optional<ErrorInfoDTO> ErrorInfo;

    bool IsSuccess() const { return Status == AdLoadStatuses::Success; }
};

AdLoadResult LoadSuccessResult(std::optional<AdInfoDTO> adInfo);
AdLoadResult LoadFailureResult(std::optional<ErrorInfoDTO> errorInfo = {});
AdLoadResult LoadTimeoutResult();
