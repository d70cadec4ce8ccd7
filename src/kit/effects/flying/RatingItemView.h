#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Seconds.
struct RatingItemConfig : Object
{
    float AppearDuration = 0.2f;
    // Each item appears that much later than the one before.
    float AppearInterval = 0.05f;
    float JumpDuration = 0.5f;
    Ease JumpEase = Ease::InQuad;
    float ReboundAlphaDuration = 0.3f;
    float ReboundDuration = 0.5f;
    // In world units.
    FloatRange ReboundOffset{-1, 1};
    FloatRange ReboundJumpPower{0.3f, 0.7f};
};

// A star that stands for rating points, on its way to the trophy.
class RatingItemView : public PoolableUIElement
{
public:
    using Super = PoolableUIElement;

    static RatingItemView& Build(Node& parent);
    void Construct(RatingItemConfig& config) { _config = &config; }
    void OnSetup() override;

    // Its place in the swarm.
    void SetCollectAnimationIndex(int index) { _collectAnimationIndex = index; }
    Sequence PlayCollectAnimation(Vec2 worldPosition, float jumpPower, Callback<> onComplete);
    // It falls off and vanishes.
    Sequence PlayReboundAnimation(Vec2 worldPosition, Callback<> onComplete);

private:
    RatingItemConfig* _config = nullptr;
    int _collectAnimationIndex = -1;
};
