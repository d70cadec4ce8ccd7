#pragma once

#include "base/random/Random.h"

#include <string>

class AppLifeCycleController;
class Clocks;
class Files;
class HttpClient;
class Preferences;

// All that the ad library knows of the machine. Whoever makes the controller owns it and keeps it for longer.
class AdWorld : public Object
{
public:
    AdWorld(
        Clocks& clocks, AppLifeCycleController& lifeCycle, HttpClient& web, Files& files, Preferences& preferences,
        uint32_t seed)
        : Time(clocks),
          LifeCycle(lifeCycle),
          Web(web),
          Storage(files),
          Saved(preferences),
          Chance(seed)
    {
    }

    Clocks& Time;
    AppLifeCycleController& LifeCycle;
    HttpClient& Web;
    Files& Storage;
    Preferences& Saved;
    // Its own, so that ads never change what the game draws.
    Random Chance;
    // What the catalogue of ad units is asked for.
    std::string Platform = "android";
    std::string ApplicationIdentifier;
};
