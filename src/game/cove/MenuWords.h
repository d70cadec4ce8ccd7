#pragma once

class JourneyWords;

// Adds the words for the current screen and the player: screen, tab, coins, language, heard.
void AddMenuWords(JourneyWords& words);
