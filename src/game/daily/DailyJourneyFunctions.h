#pragma once

class JourneyFunctions;

// Adds the journey functions mode, fish, caught, stars, finds and restoreCalendar, and the way out of the introduction.
void AddDailyJourneyFunctions(JourneyFunctions& functions);
