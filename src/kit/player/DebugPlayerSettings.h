#pragma once

#include "kit/player/Saved.h"

// What developers choose for their own device.
class DebugPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> UseTestUrlForGDPRPrivacyPolicyVersion{this, "_DEBUG_UseTestUrlForGDPRPrivacyPolicyVersion"};
};
