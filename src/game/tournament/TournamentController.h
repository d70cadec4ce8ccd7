#pragma once

#include "base/objects/Object.h"

// The weekly contest. Nobody takes part yet.
class TournamentController : public Object
{
public:
    bool IsUserConnected() const { return false; }
    int UserScore() const { return 0; }
    void UpdateUserScore(int /*points*/) {}
};
