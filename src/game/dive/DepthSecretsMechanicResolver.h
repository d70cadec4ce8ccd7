#pragma once

#include "game/config/gates/ISoftLaunchMechanicResolver.h"

class DepthSecretsMechanicResolver : public MechanicGate<SoftLaunchMechanicType::Crossword>
{
};
