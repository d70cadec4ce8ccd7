#pragma once

class JourneyFunctions;

// Teaches journeys how to get past the pointer to the shop: they follow it and collect the gift.
void AddShopJourneyFunctions(JourneyFunctions& functions);
