#pragma once

#include "ads/events/AdPayloads.h"
#include "base/json/Json.h"

// Converts parts of payloads to the JSON of the reports.
namespace AdInfoDtoMapper
{
Json ExtractAdUnitOnly(const std::string& adUnit);
Json ExtractAdditionalInfo(const AdditionalInfoPayload& info);
Json ExtractBidfloorInfo(const BidfloorInfoPayload& bidfloor);
Json ExtractAdUnits(const AdUnitsListsPayload& units);

// Returns a number with all its decimal places.
Json ToJson(Decimal amount);
Json ToJson(const std::vector<std::string>& texts);
}
