#include "ads/providers/AdLoadResult.h"

AdLoadResult LoadSuccessResult(std::optional<AdInfoDTO> adInfo)
{
    return {.Status = AdLoadStatuses::Success, .AdInfo = std::move(adInfo)};
}

AdLoadResult LoadFailureResult(std::optional<ErrorInfoDTO> errorInfo)
{
    return {.Status = AdLoadStatuses::Failure, .ErrorInfo = std::move(errorInfo)};
}

AdLoadResult LoadTimeoutResult()
{
    return {.Status = AdLoadStatuses::Timeout};
}
