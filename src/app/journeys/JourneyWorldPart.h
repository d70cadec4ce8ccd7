#pragma once

class App;
class Json;
class JourneyFunctions;

// The part of the outside world that one room needs in journeys, such as a server or the switches of a stand-in. It
// survives restarts of the game.
class JourneyWorldPart
{
public:
    virtual ~JourneyWorldPart() = default;

    // Starts over with a new player on a new device. The options are those of the function "start".
    virtual void Reset(const Json& /*options*/) {}
    // Before the game binds its services, and after it has started them.
    virtual void BeforeStart(App&) {}
    virtual void AfterStart(App&) {}
    virtual void AddJourneyFunctions(JourneyFunctions&) {}
};
