#pragma once

class App;
class Json;
class JourneyWords;

// What one room needs of the world outside in journeys: a server, a ledger, the switches of a stand-in. It outlives
// each run of the game.
class PlayedPart
{
public:
    virtual ~PlayedPart() = default;

    // A new player on a new device. The options are those of the word "start".
    virtual void Reset(const Json& /*options*/) {}
    // Before the game binds its services, and after it has started them.
    virtual void BeforeStart(App&) {}
    virtual void AfterStart(App&) {}
    virtual void AddWords(JourneyWords&) {}
};
