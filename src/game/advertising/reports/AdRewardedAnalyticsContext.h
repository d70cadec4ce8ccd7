#pragma once

#include "base/objects/Object.h"
#include "game/advertising/AdPlacements.h"

#include <utility>

// Remembers what the player wanted a video for, from the click until the end of that video is reported.
class AdRewardedAnalyticsContext : public Object
{
public:
    std::optional<RewardedPlacements> PendingPlacement;

    void Begin(RewardedPlacements placement) { PendingPlacement = placement; }
    std::optional<RewardedPlacements> Peek() const { return PendingPlacement; }
    std::optional<RewardedPlacements> Consume() { return std::exchange(PendingPlacement, std::nullopt); }
    void Clear() { PendingPlacement.reset(); }
};
