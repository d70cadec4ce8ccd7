#pragma once

#include "game/screens/navigation/badges/NavBarToggleNotificationBase.h"

class GameElements;

class TournamentNotificationProvider : public NavBarToggleNotificationBase
{
public:
    explicit TournamentNotificationProvider(NavBarPlayerSettings& settings)
        : NavBarToggleNotificationBase(NavBarMenuElementType::Tournament, settings)
    {
    }
};

class LeaderboardNotificationProvider : public NavBarToggleNotificationBase
{
public:
    explicit LeaderboardNotificationProvider(NavBarPlayerSettings& settings)
        : NavBarToggleNotificationBase(NavBarMenuElementType::Leaderboard, settings)
    {
    }
};

// Tells how many things the aquarium's shop offers that the player can pay for. The shop reports it at each start.
class AquariumNotificationProvider : public Object, public INavBarToggleNotificationProvider
{
public:
    explicit AquariumNotificationProvider(const GameElements& elements) : _elements(elements) {}

    NavBarMenuElementType Type() const override { return NavBarMenuElementType::Aquariums; }
    int Count() const override { return _count; }

    // The value is the number of things; the key does not matter.
    void AddNotification(const std::string& key, const std::string& value) override;
    void RemoveNotification(const std::string&) override {}
    void ClearNotifications() override { SetCount(None); }

private:
    void SetCount(int count);

    const GameElements& _elements;
    int _count = None;
};

class MainNotificationProvider : public NavBarToggleNotificationBase
{
public:
    explicit MainNotificationProvider(NavBarPlayerSettings& settings)
        : NavBarToggleNotificationBase(NavBarMenuElementType::Main, settings)
    {
    }
};

class DiveNotificationProvider : public NavBarToggleNotificationBase
{
public:
    // Added when the energy is full, removed when the player opens the dive.
    static constexpr const char* EnergyFullKey = "energy_full";

    explicit DiveNotificationProvider(NavBarPlayerSettings& settings)
        : NavBarToggleNotificationBase(NavBarMenuElementType::Dive, settings)
    {
    }
};
