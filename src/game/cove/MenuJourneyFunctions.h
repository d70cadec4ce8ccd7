#pragma once

class JourneyFunctions;

// Adds the journey functions for the current screen and the player: screen, tab, coins, language, heard.
void AddMenuJourneyFunctions(JourneyFunctions& functions);
