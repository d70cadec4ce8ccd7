#pragma once

#include "base/objects/Object.h"

// Reports when rewarded videos come and go.
class RewardedAdAvailableEventService : public Object
{
public:
    void Start() {}
};
