#pragma once

#include "base/enums/Enum.h"
#include "base/math/Decimal.h"

// Single is one ad unit that learns its floor (banners), Multi several units that compete.
ENUM(BidfloorType, Single = 0, Multi = 1)

// Describes the search with a price floor to which an ad belongs.
struct BidfloorInfoPayload
{
    // The price that the floor was derived from.
    Decimal BaseRevenue;
    std::string BidfloorId;
    // Seconds of play time since the search began.
    double BidfloorLatency = 0;
    ::BidfloorType BidfloorType = ::BidfloorType::Single;
    int32_t CallNumber = 0;
    // True if both the base price and the floor are above 0.
    bool IsBidfloorApplied = false;
    Decimal LoadedRevenue;
    // The floor that was requested.
    Decimal RequestedRevenue;

    void Fields(Archive& a);
};
