#pragma once

#include "base/events/Event.h"
#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

// The gate of the dive. It is there before the main scene, whose services start when it opens.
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
