#pragma once

#include "game/consent/rating/RateAppPlayerSettings.h"
#include "kit/config/documents/JsonConfig.h"

// When the player is asked to rate the game.
struct RateAppDialogConfig
{
    // From this level on, counted from 0.
    int UnlockedShow = 0;
    bool OnlyNative = false;
    // In minutes.
    int NativeCooldown = 0;
    // Days until the player is asked again, depending on their last answer.
    OrderedMap<RateAppColldownType, int> Cooldowns;

    void Fields(Archive& a)
    {
        a("unlocked_show", UnlockedShow);
        a("only_native", OnlyNative);
        a("native_cooldown", NativeCooldown);
        a("cooldowns", Cooldowns);
    }
};

class RateAppDialogRemoteConfig : public JsonConfig<RateAppDialogConfig>
{
public:
    RateAppDialogRemoteConfig() : JsonConfig("rate_us_native_dialog_config") { KeepDefault(); }
};
