#pragma once

#include "app/journeys/PlayedPart.h"
#include "engine/journeys/IJourneyWorld.h"
#include "services/cloud/CloudServer.h"
#include "services/device/Device.h"
#include "services/web/ScriptedHttpClient.h"

#include <memory>
#include <vector>

// The game as journeys play it: device, cloud and servers are played, too. Rooms bring their own words and their own
// parts of the world.
class PlayedWorld : public IJourneyWorld
{
public:
    PlayedWorld();
    ~PlayedWorld() override;

    void Reset(const Json& options) override;
    void StartGame(App& app) override;
    void AddWords(JourneyWords& words) override;

    // Each new player has new ones.
    Device& Hardware() { return *_device; }
    ScriptedHttpClient& Web() { return *_web; }
    // What replaces members of the build settings at each start.
    Json& Settings() { return _settings; }

private:
    void SetOnline(bool isOnline);

    std::unique_ptr<Device> _device;
    std::unique_ptr<CloudServer> _cloud;
    std::unique_ptr<ScriptedHttpClient> _web;
    // Which part of the system fails: "cloud", "consent" or "permission".
    std::string _broken;
    Json _settings;
    std::vector<std::string> _log;
    double _permissionDelay = 0;
    std::vector<std::unique_ptr<PlayedPart>> _parts;
};
