#pragma once

#include "game/player/BasePlayerSettings.h"
#include "game/player/Saved.h"

// What is kept of the helper that is paid for with a video.
class RVHintPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<DateTime> LastRVHintUsedTime{this, "_RVHintLastUsedTime"};
};
