#pragma once

#include <optional>

// How a video or an interstitial has ended, as far as the game cares.
struct FullscreenResult
{
    bool IsSuccess = false;
    bool IsRewardReceived = false;
    // An interstitial stood in for a video.
    bool IsInsteadOfRewarded = false;
};

// The end of such an interstitial: having seen it earns the reward.
inline FullscreenResult RewardedInterstitialShowResult(const std::optional<FullscreenResult>& inner)
{
    const bool isSuccess = inner && inner->IsSuccess;
    return {.IsSuccess = isSuccess, .IsRewardReceived = isSuccess, .IsInsteadOfRewarded = true};
}
