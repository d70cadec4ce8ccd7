#pragma once

#include "engine/tweens/Sequence.h"

// The way to the chest for completed levels, on the final screen.
class FinalScreenRewardProgressView : public Object
{
public:
    void EnableView() {}
    void DisableView() {}

    Sequence GetAppearAnimation(float /*seconds*/) { return {}; }
    Sequence GetFadeAnimation(float /*seconds*/) { return {}; }
    Sequence PlayUpdateViewAnimation() { return {}; }
    // On the screen: the reward comes from there.
    Vec2 RewardChestPosition() const { return {}; }
};
