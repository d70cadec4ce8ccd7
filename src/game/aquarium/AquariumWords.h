#pragma once

class JourneyWords;

// Lets journeys read and set the shells, and leave the aquarium's screens.
void AddAquariumWords(JourneyWords& words);
