#pragma once

class JourneyWords;

// items "Hint1" returns the amount of an item; give{Coins = 100, Hint_1 = 2} delivers goods.
void AddInventoryWords(JourneyWords& words);
