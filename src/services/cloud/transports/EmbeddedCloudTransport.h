#pragma once

#include "cloud/CloudCore.h"
#include "services/cloud/transports/CloudTransport.h"

#include <map>

enum class RequestLoss
{
    // The request never arrives.
    Lost,
    // The cloud carries out the request, but its answer is lost.
    Unanswered
};

// The cloud inside the game's own process. Journeys and tests can simulate a bad network.
class EmbeddedCloudTransport : public CloudTransport
{
public:
    // For tests. Creates a cloud of its own with OptionsInMemory.
    EmbeddedCloudTransport();
    explicit EmbeddedCloudTransport(std::shared_ptr<CloudCore> core) : _core(std::move(core)) {}

    // For a single player. The cloud runs on its own thread, so that no frame waits for the disk or for hashing.
    static CloudOptions OptionsInFile(std::filesystem::path file);
    // For journeys and tests. Everything happens during the calls, and pass phrases are hashed as fast as possible.
    static CloudOptions OptionsInMemory();

    Task<CloudAnswer> Send(CloudRequest request, double timeLimit, CancelToken token) override;
    bool HasNetwork() const override { return IsOnline; }

    CloudCore& Core() const { return *_core; }
    // Publishes a document or value of the remote configuration. A running game receives it.
    void Publish(const std::string& key, const std::string& text) { _core->Publish(key, text); }
    void LoseNext(const std::string& operation, RequestLoss how) { _losses["/v1/" + operation] = how; }

    // The network address for which the cloud counts this device's requests. Without one, they are not limited.
    std::string DeviceAddress;
    // Whether the device has a network, and whether the cloud can be reached through it.
    bool IsOnline = true;
    bool IsUp = true;
    // How many seconds an answer takes. 0 means that it arrives in the next frame.
    double Delay = 0;
    // When true, reads are refused as if there had been too many.
    bool IsThrottled = false;

private:
    void Forward(CloudRequest request, CloudReply reply);

    const std::shared_ptr<CloudCore> _core;
    std::map<std::string, RequestLoss> _losses;
};
