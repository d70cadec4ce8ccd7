#pragma once

#include "base/geometry/Geometry.h"
#include "engine/tweens/Ease.h"

// How points and prizes of the knowledge marathon move. Seconds and canvas units.
struct MarathonDialogContentAnimationConfig
{
    float ProgressFillDuration = 0.2f;
    Vec2 PointPunchValue{0, 10};
    float PointPunchDuration = 0.15f;
    float PointToElementInterval = 0.05f;
    float ElementScaleUpValue = 1.15f;
    float ElementScaleUpDuration = 0.15f;
    Ease ElementScaleUpEase = Ease::InQuad;
    float ElementScaleDownDuration = 0.1f;
    Ease ElementScaleDownEase = Ease::OutQuad;
    float DelayForParticles = 0.2f;
    float ScrollDuration = 0.15f;
    float ScrollElementCountFactor = 1.15f;

    // The counter on the button of the game screen.
    float TextUpdateDelay = 0.8f;
    float TextUpdateDuration = 0.5f;
    // The scale to which the number shrinks while it changes.
    float GameButtonTextPunchValue = 0.12f;
    float GameButtonTextPunchDuration = 0.25f;
};
