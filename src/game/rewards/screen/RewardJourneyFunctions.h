#pragma once

class JourneyFunctions;

// Teaches "dismiss" to collect chests and gifts.
void AddRewardJourneyFunctions(JourneyFunctions& functions);
