#pragma once

class JourneyFunctions;

// Adds the functions with which journeys play a level and look at its state.
void AddPlayJourneyFunctions(JourneyFunctions& functions);
