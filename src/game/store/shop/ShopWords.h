#pragma once

class JourneyWords;

// Teaches journeys the way out of the shop's pointer: they follow it and take the gift.
void AddShopWords(JourneyWords& words);
