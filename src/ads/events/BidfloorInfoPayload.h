#pragma once

#include "base/enums/Enum.h"
#include "base/math/Decimal.h"

// One unit that learns its floor (banners), or several that compete.
ENUM(BidfloorType, Single = 0, Multi = 1)

// The search above a price floor that has brought an ad.
struct BidfloorInfoPayload
{
    // The price that the floor was derived from.
    Decimal BaseRevenue;
    std::string BidfloorId;
    // Seconds of play time since the search began.
    double BidfloorLatency = 0;
    ::BidfloorType BidfloorType = ::BidfloorType::Single;
    int32_t CallNumber = 0;
    // Base and floor are both above 0.
    bool IsBidfloorApplied = false;
    Decimal LoadedRevenue;
    // The floor.
    Decimal RequestedRevenue;

    void Fields(Archive& a);
};
