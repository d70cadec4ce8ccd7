#pragma once

#include "base/json/Json.h"
#include "cloud/CloudOptions.h"
#include "cloud/CloudRequest.h"

#include <optional>
#include <vector>

// The far side: accounts, documents and all rules about who may do what. The server and the game are only doors to it.
// Each request is one transaction with all that follows from it, and is answered after its commit.
class CloudCore
{
public:
    // Touches no disk; a database that cannot be opened makes every request "Unavailable".
    explicit CloudCore(CloudOptions options);
    ~CloudCore();

    // Whether an address may open one more connection.
    bool MayConnect(const std::string& address);
    // From any thread. The reply comes exactly once, on any thread and perhaps inside the call; that to a listener only
    // when there is something to tell.
    void Handle(const CloudRequest& request, CloudReply reply);

    // Once a second, from one thread: ends listeners that have waited long enough, and runs the jobs that are due. With
    // threads the core does this by itself.
    void Tick();
    // Answers all that has begun; later requests are "Unavailable".
    void Close();

    // For the operator and for tests, past all rules. Each waits for the database and throws when that fails.
    std::optional<Json> ReadDocument(const std::string& path);
    void WriteDocument(const std::string& path, const std::optional<Json>& body);
    // A value of the remote configuration; nothing takes it back.
    void Publish(const std::string& key, const std::optional<std::string>& value);
    // The stored BI records, in the order of their arrival.
    void ForEachReport(const std::function<void(const std::string& record)>& visit);

private:
    struct Parts;
    std::unique_ptr<Parts> _parts;
};
