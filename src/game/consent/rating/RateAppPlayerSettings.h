#pragma once

#include "base/enums/Enum.h"
#include "kit/player/Saved.h"

// The player's last answer to the question for a rating.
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
    // The version of the configuration by which the days were counted.
    Saved<std::string> RateAppConfigVersion{this, "_RateAppConfigVersion", "0"};
    Saved<DateTime> LastNativeTestShowTime{this, "_RateAppNativeCooldownTest"};

    // The older question, which leads to the shop's page. Without a date it may come at once.
    Saved<bool> IsRateAppShown{this, "_IsRateAppShownProperty"};
    Saved<DateTime> DelayRateAppDateTime(DateTime utcNow)
    {
        return {this, "_DelayRateAppProperty", utcNow.AddDays(-1)};
    }
    // Nothing reads it today; its key stays taken.
    Saved<bool> IsRateAppRated{this, "_IsRateAppRatedProperty"};
};
