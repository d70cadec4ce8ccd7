#pragma once

#include "game/dive/energy/DepthSecretsEnergyController.h"
#include "game/screens/navigation/badges/TimerProviders.h"

// To the next energy for the dive.
class DiveTimerProvider : public Object, public INavBarToggleTimerProvider
{
public:
    explicit DiveTimerProvider(IDepthSecretsEnergyTimerController& energy) : _energy(energy) {}

    NavBarMenuElementType Type() const override { return NavBarMenuElementType::Dive; }
    ITimerController* TimerController() const override { return &_energy; }

private:
    IDepthSecretsEnergyTimerController& _energy;
};
