#pragma once

#include "game/daily/DailyLevelController.h"
#include "game/dive/energy/DepthSecretsEnergyController.h"
#include "game/screens/navigation/NavBarMenuElementType.h"

// Knows the countdown that a tab shows.
class INavBarToggleTimerProvider
{
public:
    virtual ~INavBarToggleTimerProvider() = default;

    virtual NavBarMenuElementType Type() const = 0;
    // Null for a tab without one.
    virtual ITimerController* TimerController() const = 0;
};

// A tab that counts nothing down.
template <NavBarMenuElementType TabType>
class NoTimerProvider : public Object, public INavBarToggleTimerProvider
{
public:
    NavBarMenuElementType Type() const override { return TabType; }
    ITimerController* TimerController() const override { return nullptr; }
};

using TournamentTimerProvider = NoTimerProvider<NavBarMenuElementType::Tournament>;
using LeaderboardTimerProvider = NoTimerProvider<NavBarMenuElementType::Leaderboard>;
using AquariumTimerProvider = NoTimerProvider<NavBarMenuElementType::Aquariums>;
using MainTimerProvider = NoTimerProvider<NavBarMenuElementType::Main>;

// To the next daily level.
class RuvuvovodTimerProvider : public Object, public INavBarToggleTimerProvider
{
public:
    explicit RuvuvovodTimerProvider(DailyLevelController& dailyLevel) : _dailyLevel(dailyLevel) {}

    NavBarMenuElementType Type() const override { return NavBarMenuElementType::Ruvuvovod; }
    ITimerController* TimerController() const override { return &_dailyLevel; }

private:
    DailyLevelController& _dailyLevel;
};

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
