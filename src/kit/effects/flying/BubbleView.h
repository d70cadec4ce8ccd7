#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

struct BubbleViewAnimationSettings : Object
{
    float DefaultDeltaScale = 1;
    float DefaultScaleDuration = 0.5f;
    float DefaultMoveDuration = 0.7f;
    float DefaultFadeDuration = 0.2f;
};

// A bubble that rises to a position, bursts there and returns to its pool by itself.
class BubbleView : public PoolableUIElement
{
public:
    static BubbleView& Build(Node& parent);
    void OnSetup() override;

    Sequence PlayAnimation(Vec2 worldPosition, Callback<> onComplete, bool isPlaySound);
    // Fades out wherever the bubble is, even in mid-flight.
    Tween PlayFadeAnimation();
    // Removes the bubble immediately.
    void ResetView() { Pool().ReturnToPool(*this); }

private:
    void PlayPop();

    Service<BubbleViewAnimationSettings> _config;
};
