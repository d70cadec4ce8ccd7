#pragma once

#include <string>
#include <vector>

class JourneyPlayer;

// Describes, in one sentence each, how visible buttons and nodes with these names overlap. Nodes with the same name
// may, as the words of a crossword do. Buttons behind a dialog count as well.
std::vector<std::string> FindCoveredButtons(const JourneyPlayer& player, const std::vector<std::string>& keptFree);
