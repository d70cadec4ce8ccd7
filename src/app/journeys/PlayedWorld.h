#pragma once

#include "app/journeys/PlayedCloud.h"
#include "app/journeys/PlayedPart.h"
#include "engine/journeys/IJourneyWorld.h"
#include "services/device/Device.h"
#include "services/web/ScriptedHttpClient.h"

#include <memory>
#include <vector>

// The game as journeys play it: device, cloud and servers are played, too. Rooms bring their own words and their own
// parts of the world. Each player has one; all share the cloud and the log of the first.
class PlayedWorld : public IJourneyWorld
{
public:
    explicit PlayedWorld(PlayedWorld* first = nullptr);
    ~PlayedWorld() override;

    void Reset(const Json& options) override;
    void StartGame(App& app) override;
    void AddWords(JourneyWords& words) override;
    std::unique_ptr<IJourneyWorld> AddPlayer() override { return std::make_unique<PlayedWorld>(this); }
    void OnTime(int64_t utcTicks) override { Cloud().SetTime(utcTicks); }
    void OnFrame() override { Cloud().RunJobs(); }

    PlayedCloud& Cloud() { return *_first._cloud; }

    // Each new player has new ones.
    Device& Hardware() { return *_device; }
    ScriptedHttpClient& Web() { return *_web; }
    EmbeddedCloudDoor& Door() { return *_door; }
    // What replaces members of the build settings at each start.
    Json& Settings() { return _settings; }

protected:
    // A test can lead the game to a real server instead.
    virtual void BindCloudDoor(App& app);

private:
    void SetOnline(bool isOnline);

    PlayedWorld& _first;
    std::unique_ptr<PlayedCloud> _cloud;
    std::unique_ptr<EmbeddedCloudDoor> _door;
    std::unique_ptr<Device> _device;
    std::unique_ptr<ScriptedHttpClient> _web;
    Json _settings;
    std::vector<std::string> _log;
    std::vector<std::unique_ptr<PlayedPart>> _parts;
};
