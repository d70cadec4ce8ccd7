#include "game/advertising/rewarded/RewardDecision.h"

#include <cmath>
#include <limits>

bool IsRewardEarned(const std::optional<FullscreenResult>& result, double watchedSeconds, float minWatchedSeconds)
{
    if (result && result->IsSuccess && result->IsRewardReceived)
        return true;
    if (result && result->IsInsteadOfRewarded)
        return false;

    const bool isRuleOn = std::abs(minWatchedSeconds) >= 8 * std::numeric_limits<float>::denorm_min();
    return isRuleOn && watchedSeconds >= minWatchedSeconds;
}
