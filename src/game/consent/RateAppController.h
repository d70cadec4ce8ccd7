#pragma once

#include "base/events/Callback.h"

// Asks the player to rate the game.
class RateAppController : public Object
{
public:
    bool IsDialogAvailable() const { return false; }
    void ShowDialog(const Callback<>& onShowComplete) { onShowComplete(); }
};
