#pragma once

class JourneyFunctions;

// items "Hint1" returns the amount of an item; give{Coins = 100, Hint_1 = 2} delivers goods.
void AddInventoryJourneyFunctions(JourneyFunctions& functions);
