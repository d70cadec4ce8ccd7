#pragma once

#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

class DepthSecretsMechanicResolver : public MechanicGate<SoftLaunchMechanicType::Crossword>
{
};
