#pragma once

class JourneyPlayer;
class JourneyWords;

// What journeys can say about helpers and the letters that they open.
void AddHintWords(JourneyWords& words);

// Takes the next step with a helper that explains itself, the crab on the first closed letter. False when none does.
bool FollowHintTutorial(JourneyPlayer& player);
