#pragma once

class JourneyWords;

// What scripts can say of the two screens and of the player: screen, tab, coins, language, heard.
void AddMenuWords(JourneyWords& words);
