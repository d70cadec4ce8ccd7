#pragma once

class JourneyWords;

// Teaches journeys the shells, and the ways out of the aquarium's screens.
void AddAquariumWords(JourneyWords& words);
