#pragma once

#include "base/objects/Object.h"

#include <optional>
#include <string>

class AdvertisingRules;
class Clocks;
class PlayerSettings;
struct AdPlacementIntervals;
struct AdvertisingConfig;

// What a controller found when it last checked for an advertisement, in the terms of the reports.
struct AdAvailability
{
    std::string Placement;
    std::string Status;
};

// Decides when advertisements that the player did not ask for may appear: from a certain level on, and with pauses.
class AdControllerBase : public Object
{
public:
    AdControllerBase(const AdvertisingRules& rules, PlayerSettings& player, const Clocks& clocks)
        : _player(player),
          _rules(rules),
          _clocks(clocks)
    {
    }

protected:
    virtual const AdPlacementIntervals& IntervalsIn(const AdvertisingConfig& config) const = 0;

    bool IsTimeToShow() const;
    // Starts the pause that must pass before the next advertisement of this format.
    void StartCooldown();

    PlayerSettings& _player;

private:
    const AdvertisingRules& _rules;
    const Clocks& _clocks;
    // In seconds of real time since the start; nothing until one was shown in this run.
    std::optional<double> _lastShowTime;
};
