#pragma once

class JourneyFunctions;

// Lets journeys read the wheel.
void AddRouletteJourneyFunctions(JourneyFunctions& functions);
