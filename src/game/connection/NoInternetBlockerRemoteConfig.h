#pragma once

#include "kit/config/documents/JsonConfig.h"

// Whether a dialog stops the game while the device is offline.
struct NoInternetBlockerConfig
{
    bool IsEnabled = false;
    // For this many seconds after the start of the game, the connection is not checked.
    int StartCheckSec = 0;
    // The player may close the dialog without a connection.
    bool ClosingDialogEnabled = false;

    void Fields(Archive& a)
    {
        a("is_enabled", IsEnabled);
        a("start_check_sec", StartCheckSec);
        a("closing_dialog_enabled", ClosingDialogEnabled);
    }
};

class NoInternetBlockerRemoteConfig : public JsonConfig<NoInternetBlockerConfig>
{
public:
    NoInternetBlockerRemoteConfig() : JsonConfig("no_internet_dialog_config") {}
};
