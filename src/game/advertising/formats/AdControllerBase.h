#pragma once

#include "base/objects/Object.h"

#include <optional>
#include <string>

class AdvertisingRules;
class Clocks;
class PlayerSettings;
struct AdPlacementIntervals;
struct AdvertisingConfig;

// What a controller found when it last looked for an advertisement, as the reports tell it.
struct AdAvailability
{
    std::string Placement;
    std::string Status;
};

// The gates of a format that comes unasked: not before a certain level, and with pauses.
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
    // The pause until the next one begins.
    void NoteShown();

    PlayerSettings& _player;

private:
    const AdvertisingRules& _rules;
    const Clocks& _clocks;
    // In seconds of real time since the start; nothing until one was shown in this run.
    std::optional<double> _lastShowTime;
};
