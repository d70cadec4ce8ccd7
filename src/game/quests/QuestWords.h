#pragma once

class JourneyWords;

// "quest" and "quests" for journeys, and the free way out of the quests' tips.
void AddQuestWords(JourneyWords& words);
