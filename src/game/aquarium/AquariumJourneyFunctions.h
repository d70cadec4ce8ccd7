#pragma once

class JourneyFunctions;

// Lets journeys read and set the shells, and leave the aquarium's screens.
void AddAquariumJourneyFunctions(JourneyFunctions& functions);
