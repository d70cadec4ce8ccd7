#pragma once

#include "base/geometry/Geometry.h"

// How the parts of a main level's final screen move, in seconds.
struct FinalScreenAnimatorConfig
{
    static constexpr float MainAlphaDuration = 0.2f;
    static constexpr float MoneyBoxDeltaScale = 0.15f;
    static constexpr float MoneyBoxPunchDuration = 0.2f;
    static constexpr float RatingDeltaScale = 0.15f;
    static constexpr float RatingPunchDuration = 0.2f;
    static constexpr float PackAnimationDuration = 0.2f;
    static constexpr float LevelCompleteEffectDuration = 0.1f;
    static constexpr float LevelCompleteIconEndScale = 1.12f;
    // The picture of a finished pack swells before the next one replaces it.
    static constexpr float SwitchPackForwardDuration = 0.35f;
    static constexpr float SwitchPackScale = 1.2f;
    // Position and scale of the small ring in the header, where the medal starts and ends.
    static constexpr Vec2 HidePosition{-184, -120};
    static constexpr float TransitionStartScale = 88.f / 312;
};
