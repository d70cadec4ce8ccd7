#pragma once

#include "base/events/Callback.h"
#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "cloud/CloudError.h"
#include "services/cloud/ListenerHandle.h"

#include <optional>
#include <string>

class Clocks;
class CloudConnection;
class CloudListeners;

struct StoredDocument
{
    // Nothing when the document is missing.
    std::optional<Json> Body;
    int64_t Revision = 0;
};

struct WriteResult
{
    // False if the document did not have the expected revision.
    bool IsDone = false;
    StoredDocument Newest;
};

// Reads and writes the cloud's documents, without cache or queue. Tasks end within ten seconds and fail with a
// CloudError, which is Unavailable if there was no answer. A write may have happened all the same: read the document
// again if the player pays for it.
class CloudDocuments : public Object
{
public:
    CloudDocuments(CloudConnection& connection, CloudListeners& listeners, Clocks& clocks)
        : _connection(connection),
          _listeners(listeners),
          _clocks(clocks)
    {
    }

    Task<StoredDocument> Get(std::string path);
    // Listeners in this game receive a write before its task ends.
    Task<WriteResult> Put(std::string path, Json body, std::optional<int64_t> revision = {});
    Task<WriteResult> Delete(std::string path, std::optional<int64_t> revision = {});
    // Names may contain dots for nested fields. Throws NotFound if the document is missing. Returns nothing if it did
    // not have the expected revision.
    Task<std::optional<int64_t>> Update(std::string path, Json fields, std::optional<int64_t> revision = {});
    Task<> Increment(std::string path, std::string field, int64_t by);

    // Delivers the current state, even if the document is missing, and then the newest one after changes. Survives lost
    // connections and a change of user. If the cloud refuses, that is logged and deliveries end.
    ListenerHandle Listen(std::string path, Callback<StoredDocument> onChange);

private:
    Task<StoredDocument> Read(std::string path, double timeLimit);
    Task<WriteResult> WriteWhole(std::string path, std::optional<Json> body, std::optional<int64_t> revision);
    Task<std::optional<int64_t>> WritePart(std::string operation, std::string path, Json request);

    CloudConnection& _connection;
    CloudListeners& _listeners;
    Clocks& _clocks;
};
