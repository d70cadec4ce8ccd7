#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Durations are in seconds, JumpPower is in world units.
struct ShellViewConfig : Object
{
    float StartScale = 0;
    float FirstStepDuration = 0.3f;
    float FirstStepScale = 1.3f;
    float SecondStepDuration = 0.3f;
    float SecondStepScale = 1;
    float ThirdStepDuration = 0.5f;
    float ThirdStepScale = 0.5f;
    float AlphaDuration = 0.3f;
    float JumpDuration = 0.5f;
    float JumpPower = 3;
};

// The shell of a completed level: it pops up and flies to the shell counter.
class ShellView : public PoolableUIElement
{
public:
    static ShellView& Build(Node& parent);

    Sequence PlayAnimation(Vec2 worldPosition, Callback<> onComplete);

private:
    Service<ShellViewConfig> _config;
};
