#pragma once

class JourneyWords;

// Teaches "dismiss" to collect chests and gifts.
void AddRewardWords(JourneyWords& words);
