#pragma once

class JourneyFunctions;

// What journeys can say about the level that is played.
void AddPlayJourneyFunctions(JourneyFunctions& functions);
