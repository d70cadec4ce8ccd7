#include "ads/providers/AdShowResult.h"

AdShowResult NoReadyShowResult()
{
    return {.End = AdShowEnd::NoReady};
}

AdShowResult ShowFailureResult(std::optional<ErrorInfoDTO> errorInfo)
{
    return {.End = AdShowEnd::Failure, .ErrorInfo = std::move(errorInfo)};
}

AdShowResult ShowCanceledResult()
{
    return {.End = AdShowEnd::Canceled};
}

AdShowResult ShowSuccessResult()
{
    return {.End = AdShowEnd::Success, .IsSuccess = true, .IsRewardReceived = true};
}

AdShowResult ShowSuccessNoRewardResult()
{
    return {.End = AdShowEnd::SuccessNoReward, .IsSuccess = true};
}

AdShowResult ShowTimeoutResult(bool isSuccess)
{
    return {.End = AdShowEnd::Timeout, .IsSuccess = isSuccess};
}

AdShowResult ShowPlaceholderResultClick(bool receiveReward)
{
    return {.End = AdShowEnd::PlaceholderClick, .IsSuccess = true, .IsRewardReceived = receiveReward};
}

AdShowResult ShowPlaceholderResultTimeout(bool receiveReward)
{
    return {.End = AdShowEnd::PlaceholderTimeout, .IsSuccess = true, .IsRewardReceived = receiveReward};
}

AdShowResult ShowPlaceholderResultCanceled()
{
    return {.End = AdShowEnd::PlaceholderCanceled};
}
