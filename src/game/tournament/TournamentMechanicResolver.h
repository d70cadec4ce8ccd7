#pragma once

#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

class TournamentController;

// Switches the tournament on and off with its gate.
class TournamentMechanicResolver : public MechanicGate<SoftLaunchMechanicType::Tournament>
{
public:
    explicit TournamentMechanicResolver(TournamentController& controller) : _controller(controller) {}

    void Initialize(bool isEnabled) override;

private:
    TournamentController& _controller;
};

class LeaderboardMechanicResolver : public MechanicGate<SoftLaunchMechanicType::Leaderboard>
{
public:
    void EnableMechanic() override { Initialize(true); }
    void DisableMechanic() override { Initialize(false); }
};
