#pragma once

#include <string>
#include <vector>

class JourneyPlayer;

// Looks for what a healthy game never leaves behind: locked input, running animations, lost copies, forgotten waits.
// Gives the game some time to come to rest, then closes it. Each finding is a sentence.
std::vector<std::string> FindLeftOvers(JourneyPlayer& player);
