#pragma once

#include "ads/contract/AdRecords.h"

enum class AdShowEnd
{
    NoReady,
    Failure,
    Canceled,
    Success,
    SuccessNoReward,
    Timeout,
    PlaceholderClick,
    PlaceholderTimeout,
    PlaceholderCanceled
};

// How a show has ended; every show has exactly one. Made by the functions below.
struct AdShowResult
{
    AdShowEnd End = AdShowEnd::NoReady;
    // The ad, or the placeholder in its place, counts as shown.
    bool IsSuccess = false;
    bool IsRewardReceived = false;
    // Of a failure, where the service has named one.
    std::optional<ErrorInfoDTO> ErrorInfo;
};

// There was no ad to show.
AdShowResult NoReadyShowResult();
AdShowResult ShowFailureResult(std::optional<ErrorInfoDTO> errorInfo = {});
// The provider was taken away during the show.
AdShowResult ShowCanceledResult();
// Counts as rewarded, also for an interstitial.
AdShowResult ShowSuccessResult();
AdShowResult ShowSuccessNoRewardResult();
// The service did not answer in time.
AdShowResult ShowTimeoutResult(bool isSuccess);
AdShowResult ShowPlaceholderResultClick(bool receiveReward);
AdShowResult ShowPlaceholderResultTimeout(bool receiveReward);
AdShowResult ShowPlaceholderResultCanceled();
