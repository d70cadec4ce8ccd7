#pragma once

#include "cloud/CloudCore.h"
#include "services/cloud/doors/CloudDoor.h"

#include <map>

enum class RequestLoss
{
    // It never arrives.
    Lost,
    // It is carried out.
    Unanswered
};

// The cloud inside the process. Its switches let journeys and tests play a bad network.
class EmbeddedCloudDoor : public CloudDoor
{
public:
    // For tests: a cloud of its own, made of OptionsInMemory.
    EmbeddedCloudDoor();
    explicit EmbeddedCloudDoor(std::shared_ptr<CloudCore> core) : _core(std::move(core)) {}

    // For a player alone: on a thread of its own, so that no frame waits for the disk or a hash.
    static CloudOptions OptionsInFile(std::filesystem::path file);
    // For journeys and tests: all happens inside the calls, and pass phrases are hashed at the lowest cost.
    static CloudOptions OptionsInMemory();

    Task<CloudAnswer> Send(CloudRequest request, double timeLimit, CancelToken token) override;
    bool HasNetwork() const override { return IsOnline; }

    CloudCore& Core() const { return *_core; }
    // A document or value of the remote configuration; a running game hears of it.
    void Publish(const std::string& key, const std::string& text) { _core->Publish(key, text); }
    void LoseNext(const std::string& operation, RequestLoss how) { _losses["/v1/" + operation] = how; }

    // Under which address the cloud counts what this device asks for. Without one it has no limits.
    std::string Caller;
    // The device has a network, and the cloud can be reached through it.
    bool IsOnline = true;
    bool IsUp = true;
    // Seconds until an answer; 0 is the next frame.
    double Delay = 0;
    // Reads are refused because there were too many.
    bool IsThrottled = false;

private:
    void Forward(CloudRequest request, CloudReply reply);

    const std::shared_ptr<CloudCore> _core;
    std::map<std::string, RequestLoss> _losses;
};
