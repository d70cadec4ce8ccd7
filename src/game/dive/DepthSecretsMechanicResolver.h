#pragma once

#include "base/events/Event.h"
#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

// The gate that switches the dive on and off. It exists before the main scene, whose dive services start when it opens.
class DepthSecretsMechanicResolver : public MechanicGate<SoftLaunchMechanicType::Crossword>
{
public:
    Event<> OnEnabled;

    void EnableMechanic() override
    {
        Initialize(true);
        OnEnabled();
    }

    void DisableMechanic() override { Initialize(false); }
};
