#pragma once

#include "game/dive/energy/DepthSecretsEnergyController.h"
#include "game/screens/navigation/badges/TimerProviders.h"

// The countdown to the next energy on the dive's tab.
class DiveTimerProvider : public Object, public INavBarToggleTimerProvider
{
public:
    explicit DiveTimerProvider(IDepthSecretsEnergyTimerController& energy) : _energy(energy) {}

    NavBarMenuElementType Type() const override { return NavBarMenuElementType::Dive; }
    ITimerController* TimerController() const override { return &_energy; }

private:
    IDepthSecretsEnergyTimerController& _energy;
};
