#pragma once

#include "base/events/Callback.h"

// Asks the player to rate the game.
class RateAppController : public Object
{
public:
    bool IsDialogAvailable() const { return false; }
    // The same for RateAppDialogController, which is asked instead where the store has no question of its own.
    bool IsOlderDialogAvailable() const { return false; }
    void ShowDialog(const Callback<>& onShowComplete) { onShowComplete(); }
};
