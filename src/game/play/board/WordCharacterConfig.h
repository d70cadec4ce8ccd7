#pragma once

#include "game/hints/HintAnimationType.h"

// How a letter pops up on the board.
struct WordCharacterConfig
{
    static constexpr float AnimationDuration = 0.12f;
    static constexpr float AnimationEndScale = 1.12f;

    // Seconds from the use of a hint until its letter opens.
    static constexpr float GetDelay(HintAnimationType type)
    {
        return type == HintAnimationType::Missile ? 0.6f : type == HintAnimationType::Bubble ? 0.4f : 0;
    }
};
