#pragma once

#include "base/random/Random.h"

#include <string>

class AppLifeCycleController;
class Clocks;
class Files;
class HttpClient;
class Preferences;

// Everything that the ad library knows of the machine. Whoever creates the controller owns this object, and must keep
// it longer than the controller.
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
          Prefs(preferences),
          RandomSource(seed)
    {
    }

    Clocks& Time;
    AppLifeCycleController& LifeCycle;
    HttpClient& Web;
    Files& Storage;
    Preferences& Prefs;
    // Random numbers of the library's own, so that ads never influence what the game draws.
    Random RandomSource;
    // The platform and application whose ad units are requested from the catalogue.
    std::string Platform = "android";
    std::string ApplicationIdentifier;
};
