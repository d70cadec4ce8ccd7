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

// A bubble that rises to a place and bursts there. It gives itself back.
class BubbleView : public PoolableUIElement
{
public:
    static BubbleView& Build(Node& parent);
    void OnSetup() override;

    Sequence PlayAnimation(Vec2 worldPosition, Callback<> onComplete, bool isPlaySound);
    // It fades where it is, also in the middle of a flight.
    Tween PlayFadeAnimation();
    // Away with it, wherever it is.
    void ResetView() { Pool().ReturnToPool(*this); }

private:
    void PlayPop();

    Service<BubbleViewAnimationSettings> _config;
};
