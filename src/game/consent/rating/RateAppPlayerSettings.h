#pragma once

#include "base/enums/Enum.h"
#include "kit/player/Saved.h"

// The player's last answer when they were asked for a rating.
ENUM(RateAppColldownType, None = -1, Agree = 0, Reject = 1, Cross = 2)

// When the player was asked for a rating and when to ask again.
class RateAppPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<DateTime> LastRateShowTime{this, "_LastRateShowTime"};
    Saved<int> RateAppOpenCount{this, "_NextRateShowTime"};
    // 0 means never again, -1 at once.
    Saved<int> RateAppCooldownDays{this, "_RateAppCooldowDays", -1};
    Saved<RateAppColldownType> RateAppCooldownType{this, "_RateAppCooldowType", RateAppColldownType::None};
    // The version of the configuration that RateAppCooldownDays was taken from.
    Saved<std::string> RateAppConfigVersion{this, "_RateAppConfigVersion", "0"};
    Saved<DateTime> LastNativeTestShowTime{this, "_RateAppNativeCooldownTest"};

    // For the older dialog, which opens the game's page in the store. Without a saved date it may appear at once.
    Saved<bool> IsRateAppShown{this, "_IsRateAppShownProperty"};
    Saved<DateTime> DelayRateAppDateTime(DateTime utcNow)
    {
        return {this, "_DelayRateAppProperty", utcNow.AddDays(-1)};
    }
    // No longer read, but the key must not be reused.
    Saved<bool> IsRateAppRated{this, "_IsRateAppRatedProperty"};
};
