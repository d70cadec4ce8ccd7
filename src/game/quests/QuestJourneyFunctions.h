#pragma once

class JourneyFunctions;

// "quest" and "quests" for journeys, and the free way out of the quests' tips.
void AddQuestJourneyFunctions(JourneyFunctions& functions);
