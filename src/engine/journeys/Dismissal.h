#pragma once

#include <string>
#include <vector>

class JourneyPlayer;
class JourneyFunctions;

// Keeps playing and leaves every tip, dialog and foreign screen by its free way out, until none has appeared for a
// second. Features register their ways out with JourneyFunctions::AddWayOut. Any other dialog or foreign screen is left
// by its CloseButton. If that does not work, throws an error that names what is in the way. While one of the preferred
// nodes is visible, it is tapped instead. Returns the names of everything that was in the way.
std::vector<std::string> Dismiss(
    JourneyPlayer& player, const JourneyFunctions& functions, const std::vector<std::string>& preferred);
