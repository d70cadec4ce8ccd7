#pragma once

class JourneyWords;

// Adds words for the robot and for the controls of the developer panel.
void AddDeveloperWords(JourneyWords& words);
