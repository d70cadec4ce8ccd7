#pragma once

#include "ads/AdFormat.h"
#include "base/events/Event.h"
#include "base/objects/Object.h"

// Reports what advertisements have earned.
class AdRevenueService : public Object
{
public:
    void OnLevelComplete() {}

    // The revenue of one advertisement.
    Event<AdFormat, double> OnRevenuePaid;
};
