#pragma once

#include "engine/journeys/JourneyFunctions.h"

class App;

// The game that journeys play, together with its surroundings, such as servers. It outlives each run of the game, so a
// server still has its data after a restart.
class IJourneyWorld
{
public:
    virtual ~IJourneyWorld() = default;

    // A new player on a new device. The options are those of the function "start".
    virtual void Reset(const Json& options) = 0;
    virtual void StartGame(App& app) = 0;
    virtual void AddJourneyFunctions(JourneyFunctions& functions) = 0;

    // Creates the world of another player, who has their own device but the same servers. It must not outlive this
    // world.
    virtual std::unique_ptr<IJourneyWorld> AddPlayer() { throw InvalidState("this world has room for one player"); }
    // Called only for the world of the first player: with the current time, and at the beginning of each frame.
    virtual void OnTime(int64_t /*utcTicks*/) {}
    virtual void OnFrame() {}
};
