#pragma once

#include <string>
#include <vector>

class JourneyPlayer;

// Looks for what a healthy game never leaves behind: locked input, running animations, pooled copies that were taken
// but never shown, forgotten waits. Gives the game some time to settle, then closes it. Each finding is a sentence.
std::vector<std::string> FindLeftOvers(JourneyPlayer& player);
