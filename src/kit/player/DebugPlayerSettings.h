#pragma once

#include "base/log/Dbg.h"
#include "kit/player/Saved.h"

// What developers choose for their own device.
class DebugPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> UseTestUrlForGDPRPrivacyPolicyVersion{this, "_DEBUG_UseTestUrlForGDPRPrivacyPolicyVersion"};
    Saved<bool> IsSyncPlayerSetting{this, "_IsSyncPlayerSetting", true};

    // Whether the game writes its log.
    bool EnabledEngineLogger() const { return _enabledEngineLogger; }
    void SetEnabledEngineLogger(bool value)
    {
        _enabledEngineLogger = value;
        Dbg::SetupLoggerEnabled(value);
    }

private:
    Saved<bool> _enabledEngineLogger{this, "_EnabledEngineLogger"};
};
