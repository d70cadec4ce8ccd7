#pragma once

#include "base/enums/Enum.h"

// How a movement gains and loses speed. In: it begins slowly; Out: it ends slowly; Back: it swings beyond its ends.
ENUM(
    Ease, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart,
    OutQuart, OutQuint, InExpo, OutExpo, InBack, OutBack, InOutBack, Flash)

// Converts the elapsed part of the time into the progress of the movement. Both are 0 at the start and 1 at the end.
float ApplyEase(Ease ease, float time);
