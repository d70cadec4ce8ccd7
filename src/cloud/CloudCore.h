#pragma once

#include "base/json/Json.h"
#include "cloud/CloudOptions.h"
#include "cloud/CloudRequest.h"

#include <optional>
#include <vector>

// The cloud itself: accounts, documents and all rules about who may do what. The server and the game only pass requests
// to it. Each request runs in one transaction, together with all its consequences, and is answered after the commit.
class CloudCore
{
public:
    // Does not wait for the database. While that cannot be opened, every request is answered with "Unavailable".
    explicit CloudCore(CloudOptions options);
    ~CloudCore();

    const CloudOptions& Options() const;

    // Whether an address may open one more connection.
    bool AdmitConnection(const std::string& address);
    // Can be called from any thread. The reply comes exactly once, on any thread and perhaps during the call. A request
    // that listens is answered when a document has changed, or after some time without changes.
    void Handle(const CloudRequest& request, CloudReply reply);

    // Answers listeners that have waited long enough, and runs the jobs that are due. Without database threads, call
    // this once a second from one thread; otherwise the core does so itself.
    void Tick();
    // Answers all requests that have begun; later ones are "Unavailable".
    void Close();

    // For the operator and for tests. These functions ignore all rules, wait for the database and throw when it fails.
    std::optional<Json> ReadDocument(const std::string& path);
    void WriteDocument(const std::string& path, const std::optional<Json>& body);
    // Sets a value of the remote configuration, or removes the key when there is no value.
    void Publish(const std::string& key, const std::optional<std::string>& value);
    // The stored BI records, in the order of their arrival.
    void ForEachReport(const std::function<void(const std::string& record)>& visit);

private:
    struct Parts;
    std::unique_ptr<Parts> _parts;
};
