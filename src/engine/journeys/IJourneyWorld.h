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

    // That of a further player: another device, and the same servers. It does not outlive this one.
    virtual std::unique_ptr<IJourneyWorld> AddPlayer() { throw InvalidState("this world has room for one player"); }
    // Only the world of the first player hears these: what time it is, and that a frame begins.
    virtual void OnTime(int64_t /*utcTicks*/) {}
    virtual void OnFrame() {}
};
