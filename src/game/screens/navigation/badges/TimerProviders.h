#pragma once

#include "base/objects/Object.h"
#include "game/screens/navigation/NavBarMenuElementType.h"

class ITimerController;

// Knows the countdown that a tab shows.
class INavBarToggleTimerProvider
{
public:
    virtual ~INavBarToggleTimerProvider() = default;

    virtual NavBarMenuElementType Type() const = 0;
    // Null if the tab has no countdown.
    virtual ITimerController* TimerController() const = 0;
};

// For a tab without a countdown.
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
