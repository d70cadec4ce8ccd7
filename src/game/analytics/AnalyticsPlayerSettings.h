#pragma once

#include "base/objects/Object.h"

#include <string>

// What analytics remember about the player.
class AnalyticsPlayerSettings : public Object
{
public:
    int InterstitialShownCount() const { return 0; }
    int RewardedVideoFinishedCount() const { return 0; }
    std::string StoreState() const { return {}; }
};
