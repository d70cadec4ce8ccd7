#pragma once

#include "app/journeys/JourneyCloud.h"
#include "app/journeys/JourneyWorldPart.h"
#include "engine/journeys/IJourneyWorld.h"
#include "services/device/Device.h"
#include "services/web/ScriptedHttpClient.h"

#include <memory>
#include <vector>

// The world in which journeys play the game, with stand-ins for the device, the cloud and web servers. Rooms add
// functions and parts of their own. Each player has one of these worlds; all share the cloud and the log of the first.
class JourneyWorld : public IJourneyWorld
{
public:
    explicit JourneyWorld(JourneyWorld* first = nullptr);
    ~JourneyWorld() override;

    void Reset(const Json& options) override;
    void StartGame(App& app) override;
    void AddJourneyFunctions(JourneyFunctions& functions) override;
    std::unique_ptr<IJourneyWorld> AddPlayer() override { return std::make_unique<JourneyWorld>(this); }
    void OnTime(int64_t utcTicks) override;
    void OnFrame() override;

    // The cloud that this player's game uses.
    JourneyCloud& Cloud() { return *_first._clouds.at(_address); }
    // Must not be called while the game is running. Without an address, the cloud is inside the game.
    void JoinServer(const std::string& address);

    // Reset replaces all three, because a new player has a new device.
    Device& Hardware() { return *_device; }
    ScriptedHttpClient& Web() { return *_web; }
    EmbeddedCloudTransport& Transport() { return *_transport; }
    // Members that replace those of the build settings whenever the game starts.
    Json& Settings() { return _settings; }

protected:
    // A test can override this to connect the game to a real server.
    virtual void BindCloudTransport(App& app);

private:
    void SetOnline(bool isOnline);

    JourneyWorld& _first;
    // All clouds by their addresses. Only the first world has them.
    std::map<std::string, std::unique_ptr<JourneyCloud>> _clouds;
    std::string _address;
    std::unique_ptr<EmbeddedCloudTransport> _transport;
    std::unique_ptr<Device> _device;
    std::unique_ptr<ScriptedHttpClient> _web;
    Json _settings;
    std::vector<std::string> _log;
    std::vector<std::unique_ptr<JourneyWorldPart>> _parts;
};
