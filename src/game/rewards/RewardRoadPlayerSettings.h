#pragma once

#include "game/player/Saved.h"

class RewardRoadPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<int> RewardRoadStep{this, "_RewardRoadStep"};
};
