#pragma once

class JourneyWords;

// What journeys can say about the level that is played.
void AddPlayWords(JourneyWords& words);
