#pragma once

#include "ads/events/AdPayloads.h"
#include "base/json/Json.h"

// The parts of payloads as the reports carry them.
namespace AdInfoDtoMapper
{
Json ExtractAdUnitOnly(const std::string& adUnit);
Json ExtractAdditionalInfo(const AdditionalInfoPayload& info);
Json ExtractBidfloorInfo(const BidfloorInfoPayload& bidfloor);
Json ExtractAdUnits(const AdUnitsListsPayload& units);

// A number with all its places.
Json ToJson(Decimal amount);
Json ToJson(const std::vector<std::string>& texts);
}
