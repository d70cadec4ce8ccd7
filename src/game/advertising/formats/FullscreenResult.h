#pragma once

#include <optional>

// How a video or an interstitial has ended, as far as the game cares.
struct FullscreenResult
{
    bool IsSuccess = false;
    bool IsRewardReceived = false;
    // True for an interstitial that was shown in place of a video.
    bool IsInsteadOfRewarded = false;
};

// The result of an interstitial in place of a video: watching it earns the reward.
inline FullscreenResult RewardedInterstitialShowResult(const std::optional<FullscreenResult>& inner)
{
    const bool isSuccess = inner && inner->IsSuccess;
    return {.IsSuccess = isSuccess, .IsRewardReceived = isSuccess, .IsInsteadOfRewarded = true};
}
