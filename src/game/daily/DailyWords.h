#pragma once

class JourneyWords;

// mode, fish, caught, stars and finds, and the way out of the introduction.
void AddDailyWords(JourneyWords& words);
