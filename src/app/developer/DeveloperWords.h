#pragma once

class JourneyWords;

// The robot, and the controls of the panel.
void AddDeveloperWords(JourneyWords& words);
