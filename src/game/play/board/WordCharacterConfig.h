#pragma once

#include "game/hints/HintAnimationType.h"

namespace WordCharacterConfig
{
// Seconds from the use of a hint until its letter opens.
constexpr float GetDelay(HintAnimationType type)
{
    return type == HintAnimationType::Missile ? 0.6f : type == HintAnimationType::Bubble ? 0.4f : 0;
}
}
