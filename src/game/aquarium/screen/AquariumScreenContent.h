#pragma once

#include "base/events/Callback.h"

class AquariumCompleteController;
class Node;

// What happens when the player leaves the aquarium, which differs between its page and its dialog.
struct AquariumScreenExits
{
    Callback<> OnBack;
    // The player wants to earn shells.
    Callback<> OnPlay;
};

// Builds everything on the aquarium's screen. Its parts listen to the NavBarFrameRouterController of the parent or
// above it. Returns the celebration of a full aquarium; the screen must not close while it is shown.
AquariumCompleteController& AddAquariumScreenContent(Node& parent, const AquariumScreenExits& exits);
