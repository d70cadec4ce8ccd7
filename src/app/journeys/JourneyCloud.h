#pragma once

#include "base/objects/Ref.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"

// A cloud that players of a journey share. It uses the journey's clock.
class JourneyCloud
{
public:
    static constexpr const char* ServerAddress = "https://cloud.example.org";

    // The options are those of the function "start".
    explicit JourneyCloud(const Json& options, std::string address = ServerAddress);

    bool HasServer() const { return _hasServer; }
    bool IsUp() const { return _isUp; }
    void SetIsUp(bool isUp);
    void SetDelay(double seconds);
    // Connects one more device to the cloud.
    std::unique_ptr<EmbeddedCloudTransport> NewTransport();
    CloudCore& Core() { return *_core; }

    // Call RunJobs in every frame. It runs the cloud's jobs whenever at least a second has passed or the clock was set.
    void SetTime(int64_t utcTicks);
    void RunJobs();

    // Answers at once, and applies all access rules.
    CloudAnswer Handle(const CloudRequest& request);
    // Sends a request for a player without a game, whose account is created on first use. The answer also contains
    // "status".
    Json Request(const std::string& name, const std::string& operation, const Json& body);
    std::string UserIdOf(const std::string& name) { return GetOrCreateAccount(name).At("user").AsText(); }

private:
    const Json& GetOrCreateAccount(const std::string& name);
    Json Post(const std::string& operation, const Json& body, const std::string& token);

    const bool _hasServer;
    const std::string _address;
    // Shared with the core, because a transport may keep the core alive for longer than this object.
    const std::shared_ptr<DateTime> _now;
    DateTime _lastTick;
    std::shared_ptr<CloudCore> _core;
    std::vector<Ref<EmbeddedCloudTransport>> _transports;
    std::map<std::string, Json> _accounts;
    bool _isUp = true;
    double _delay = 0;
};
