#pragma once

class JourneyWords;

// Teaches journeys how to get past the pointer to the shop: they follow it and collect the gift.
void AddShopWords(JourneyWords& words);
