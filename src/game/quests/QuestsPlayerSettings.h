#pragma once

#include "kit/player/Saved.h"

class QuestsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> IsDailyQuestsUnlocked{this, "_IsDailyQuestsUnlocked"};

    std::string StoreQuestsState() const { return {}; }
};
