#pragma once

class JourneyFunctions;

// Adds functions for the robot and for the controls of the developer panel.
void AddDeveloperJourneyFunctions(JourneyFunctions& functions);
