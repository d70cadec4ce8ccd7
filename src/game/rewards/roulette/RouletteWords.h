#pragma once

class JourneyWords;

// Lets journeys read the wheel.
void AddRouletteWords(JourneyWords& words);
