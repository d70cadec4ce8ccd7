#pragma once

#include <string>
#include <vector>

class JourneyPlayer;

// Describes, in one sentence each, the visible buttons that overlap each other or a node with one of these names. Only
// for a screen without a dialog.
std::vector<std::string> FindCoveredButtons(const JourneyPlayer& player, const std::vector<std::string>& keptFree);
