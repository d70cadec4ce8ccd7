#pragma once

#include "engine/tweens/Tween.h"

// How the small money box jumps, sways and grows, in seconds, canvas units and degrees.
struct MoneyBoxGameViewConfig
{
    Vec2 StartPosition;
    Vec2 EndPosition{0, 20};
    float MoveStepDuration = 0.15f;
    float DefaultAngle = 0;
    float RightAngle = -8;
    float LeftAngle = 8;
    float RotationStepDuration = 0.5f;
    RotateMode Mode = RotateMode::Shortest;
    float TwitchStepDuration = 0.1f;
    float TwitchNextDelay = 2;
    float AnimationDuration = 0.4f;
    float StartScale = 1;
    float EndScale = 1.1f;
};
