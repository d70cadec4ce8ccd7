#pragma once

#include "base/objects/Object.h"
#include "game/hints/HintAnimationType.h"

// How hints come to their letters in this run of the game. Only developers change it.
struct HintAnimationTypeState : Object
{
    ::HintAnimationType HintAnimationType = ::HintAnimationType::Missile;
};
