#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Durations are in seconds, jump powers and offsets in world units.
struct EnergyViewConfig : Object
{
    Ease AnimationEase = Ease::InQuad;
    float ForwardAlphaDuration = 0.7f;
    float ScaleDuration = 0.7f;
    float DelayToScaleAnimation = 0.5f;
    float StartScale = 3;
    float EndScale = 1;
    float JumpDuration = 0.7f;
    float JumpPower = 3;
    float ReboundDuration = 0.5f;
    Ease ReboundEase = Ease::InQuad;
    FloatRange ReboundOffset{-1, 1};
    FloatRange ReboundJumpPower{0.5f, 1};
};

// The spark of an extra word, on its way to the bottle.
class EnergyView : public PoolableUIElement
{
public:
    static EnergyView& Build(Node& parent);
    void OnSetup() override;

    Sequence PlayAnimation(Vec2 worldPosition, Callback<> onAppearComplete);
    // For a full bottle: the spark bounces off and fades out.
    Sequence PlayReboundAnimation(Vec2 worldPosition);

private:
    Service<EnergyViewConfig> _config;
};
