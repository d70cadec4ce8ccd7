#pragma once

#include "kit/player/BasePlayerSettings.h"
#include "kit/player/Saved.h"

// What is kept of the helper that is paid for with a video.
class RVHintPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<DateTime> LastRVHintUsedTime{this, "_RVHintLastUsedTime"};
};
