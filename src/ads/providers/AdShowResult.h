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
    // True if the ad counts as shown, or the placeholder that took its place.
    bool IsSuccess = false;
    bool IsRewardReceived = false;
    // Set for a failure if the service has reported an error.
    std::optional<ErrorInfoDTO> ErrorInfo;
};

// There was no ad to show.
AdShowResult NoReadyShowResult();
AdShowResult ShowFailureResult(std::optional<ErrorInfoDTO> errorInfo = {});
// The show was interrupted, for example because its provider was disposed of.
AdShowResult ShowCanceledResult();
// Counts as rewarded, also for an interstitial.
AdShowResult ShowSuccessResult();
AdShowResult ShowSuccessNoRewardResult();
// The service did not answer in time.
AdShowResult ShowTimeoutResult(bool isSuccess);
AdShowResult ShowPlaceholderResultClick(bool receiveReward);
AdShowResult ShowPlaceholderResultTimeout(bool receiveReward);
AdShowResult ShowPlaceholderResultCanceled();
