#include "game/tournament/TournamentMechanicResolver.h"

#include "game/tournament/TournamentController.h"

void TournamentMechanicResolver::Initialize(bool isEnabled)
{
    MechanicGate::Initialize(isEnabled);
    _controller.SoftLaunchMechanicEnabledChange(isEnabled);
}
