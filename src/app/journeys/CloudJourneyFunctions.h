#pragma once

class JourneyFunctions;
class JourneyWorld;

// Adds the functions with which scripts control the cloud and the current player's connection to it.
void AddCloudJourneyFunctions(JourneyFunctions& functions, JourneyWorld& world);
