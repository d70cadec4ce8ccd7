#pragma once

#include <string>
#include <vector>

class JourneyPlayer;

// The buttons that the player sees lying on each other or on a node with one of these names, one sentence each.
// It is meant for a screen without a dialog.
std::vector<std::string> FindCoveredButtons(const JourneyPlayer& player, const std::vector<std::string>& keptFree);
