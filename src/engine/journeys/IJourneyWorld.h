#pragma once

#include "engine/journeys/JourneyWords.h"

class App;

// The game that journeys play, and what lies around it. It outlives each run of the game: what a server knows is still
// there after a restart.
class IJourneyWorld
{
public:
    virtual ~IJourneyWorld() = default;

    // A new player on a new device. The options are those of the word "start".
    virtual void Reset(const Json& options) = 0;
    virtual void StartGame(App& app) = 0;
    virtual void AddWords(JourneyWords& words) = 0;
};
