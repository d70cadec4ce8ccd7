#pragma once

#include "base/objects/Ref.h"
#include "services/cloud/doors/EmbeddedCloudDoor.h"

// The one cloud of all players of a journey, on their clock.
class PlayedCloud
{
public:
    static constexpr const char* ServerAddress = "https://cloud.example.org";

    // The options are those of the word "start".
    explicit PlayedCloud(const Json& options);

    bool HasServer() const { return _hasServer; }
    bool IsUp() const { return _isUp; }
    void SetUp(bool isUp);
    void SetDelay(double seconds);
    // For one more device.
    std::unique_ptr<EmbeddedCloudDoor> NewDoor();
    CloudCore& Core() { return *_core; }

    // The jobs run whenever a second has passed, or the clock was set.
    void SetTime(int64_t utcTicks);
    void RunJobs();

    // At once, through all rules.
    CloudAnswer Handle(const CloudRequest& request);
    // By a player without a game, whose account is made at first use. The answer has "status" added.
    Json Request(const std::string& name, const std::string& operation, const Json& body);
    std::string UserIdOf(const std::string& name) { return AccountOf(name).At("user").AsText(); }

private:
    const Json& AccountOf(const std::string& name);
    Json Post(const std::string& operation, const Json& body, const std::string& token);

    const bool _hasServer;
    // Shared with the core, which a door may keep longer.
    const std::shared_ptr<DateTime> _now;
    DateTime _lastTick;
    std::shared_ptr<CloudCore> _core;
    std::vector<Ref<EmbeddedCloudDoor>> _doors;
    std::map<std::string, Json> _accounts;
    bool _isUp = true;
    double _delay = 0;
};
