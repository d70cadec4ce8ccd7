#pragma once

#include "base/dates/DateTime.h"
#include "base/objects/Object.h"

#include <string>

class AdvertisingRules;
class Clocks;
class MyDtTime;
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
    AdControllerBase(AdvertisingRules& rules, PlayerSettings& player, const MyDtTime& time, const Clocks& clocks);

protected:
    virtual const AdPlacementIntervals& IntervalsIn(const AdvertisingConfig& config) const = 0;

    bool IsTimeToShow() const;
    // The pause until the next one begins.
    void NoteShown();

    PlayerSettings& _player;

private:
    AdvertisingRules& _rules;
    const MyDtTime& _time;
    const Clocks& _clocks;
    bool _isShown = false;
    // The start of the game, until one was shown.
    DateTime _lastViewedInterstitialTime;
};
