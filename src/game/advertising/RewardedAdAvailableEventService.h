#pragma once

#include "base/objects/Object.h"
#include "game/advertising/AdPlacements.h"

#include <map>

class IAdRewardedController;

// Reports when rewarded videos come and go: once for each change at each placement.
class RewardedAdAvailableEventService : public Object
{
public:
    void Start() { _isStarted = true; }
    void SetStatus(IAdRewardedController& controller, RewardedPlacements placement, bool status);

private:
    std::map<RewardedPlacements, bool> _statuses;
    bool _isStarted = false;
};
