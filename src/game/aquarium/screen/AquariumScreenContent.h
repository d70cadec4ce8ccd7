#pragma once

#include "base/events/Callback.h"

class AquariumCompleteController;
class Node;

// The two ways out of the aquarium; they differ between its page and its dialog.
struct AquariumScreenExits
{
    Callback<> OnBack;
    // The player wants to earn shells.
    Callback<> OnPlay;
};

// Builds everything that stands on the aquarium's screen. Its parts listen to the NavBarFrameRouterController above.
// Answers the celebration of a completed aquarium, during which the screen must stay.
AquariumCompleteController& AddAquariumScreenContent(Node& parent, const AquariumScreenExits& exits);
