#pragma once

#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

class CustomEventMechanicResolver : public MechanicGate<SoftLaunchMechanicType::CustomEvent>
{
};

class MarathonEventMechanicResolver : public MechanicGate<SoftLaunchMechanicType::KnowledgeEvent>
{
};
