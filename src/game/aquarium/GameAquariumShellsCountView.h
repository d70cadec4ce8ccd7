#pragma once

#include "base/objects/Object.h"

// The player's shells on the final screen.
class GameAquariumShellsCountView : public Object
{
public:
    bool IsVisible() const { return false; }
    // Shows what the player has, unless a count is given.
    void UpdateShellsCount(int /*count*/ = -1) {}

    void EnableViewInteraction() {}
    void DisableViewInteraction() {}
};
