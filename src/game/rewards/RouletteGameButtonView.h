#pragma once

#include "base/objects/Object.h"

// The way to the roulette during a level.
class RouletteGameButtonView : public Object
{
public:
    void EnableView() {}
    void DisableView() {}
    void ConfirmTutorial() {}
};
