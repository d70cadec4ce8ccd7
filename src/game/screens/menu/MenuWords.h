#pragma once

class JourneyWords;

// What scripts can say of the two screens and of the player: screen, tab, coins, language.
void AddMenuWords(JourneyWords& words);
