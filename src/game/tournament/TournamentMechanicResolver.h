#pragma once

#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

class TournamentMechanicResolver : public MechanicGate<SoftLaunchMechanicType::Tournament>
{
};

class LeaderboardMechanicResolver : public MechanicGate<SoftLaunchMechanicType::Leaderboard>
{
};
