#pragma once

class JourneyWords;

// Adds the journey words mode, fish, caught, stars, finds and restoreCalendar, and the way out of the introduction.
void AddDailyWords(JourneyWords& words);
