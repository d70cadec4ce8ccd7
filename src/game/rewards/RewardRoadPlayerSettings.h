#pragma once

#include "kit/player/Saved.h"

// How far the player has come on the road of rewards.
class RewardRoadPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<int> RewardRoadStep{this, "_RewardRoadStep"};
};
