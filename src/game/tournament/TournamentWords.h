#pragma once

class JourneyWords;

void AddTournamentWords(JourneyWords& words);
