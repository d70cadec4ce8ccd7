#pragma once

#include "base/dates/DateText.h"
#include "base/dates/DateTime.h"
#include "base/dates/TimeZone.h"
#include "base/text/Format.h"
#include "game/rewards/roulette/RouletteRemoteConfig.h"
#include "kit/player/BasePlayerSettings.h"
#include "kit/player/Saved.h"

#include <optional>
#include <string>

class Preferences;

// The spins that are renewed regularly. Those that were won or bought are in the bag.
class RoulettePlayerSettings : public BasePlayerSettings
{
public:
    // A balance that is never used up.
    static constexpr int Unlimited = -1;

    RoulettePlayerSettings(Preferences& preferences, const RouletteRemoteConfig& config)
        : BasePlayerSettings(preferences),
          _config(config)
    {
    }

    // Until they are first stored, both have the amounts of the document.
    Saved<int> RouletteFreeSpinsBalance()
    {
        return {this, "_RouletteFreeSpinsBalance", _config.GetConfigData().FreeSpinAmount};
    }
    Saved<int> RouletteRewardedSpinsBalance()
    {
        return {this, "_RouletteRewardedSpinsBalance", _config.GetConfigData().RewardedSpinAmount};
    }

    Saved<bool> IsRouletteTutorialShown{this, "_IsRouletteTutorialShown"};

    // The local day of the last spin.
    std::optional<DateTime> GetLastRouletteDate() const
    {
        return ParseIsoText(_lastRouletteDate.Get(), DeviceTimeZone());
    }
    void SetLastRouletteDate(DateTime date) { _lastRouletteDate = Format("{0:yyyy-MM-dd}", date); }

private:
    const RouletteRemoteConfig& _config;
    Saved<std::string> _lastRouletteDate{this, "_LastRouletteDate"};
};
