#pragma once

#include "kit/player/Saved.h"

// When the dialogs that open by themselves were last shown.
class PlacementsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<DateTime> DialogLastShowDate(const std::string& dialogId)
    {
        return {this, "_DialogLastShowDate_" + dialogId};
    }
};
