#pragma once

#include "kit/time/timers/ITimerController.h"

// Counts down to the next energy for the dive.
class IDepthSecretsEnergyTimerController : public ITimerController
{
};

class DepthSecretsEnergyController : public Object, public IDepthSecretsEnergyTimerController
{
public:
    int TotalSeconds() const override { return 0; }
    bool IsUpdateTimer() const override { return false; }
};
