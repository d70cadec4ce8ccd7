#pragma once

#include "base/events/Callback.h"
#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "cloud/CloudError.h"
#include "services/cloud/Listening.h"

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
    // False when the revision was another than the one named.
    bool IsDone = false;
    StoredDocument Newest;
};

// The cloud's documents, without cache or queue. Each task ends within ten seconds and fails with a CloudError; without
// an answer that is Unavailable, never "missing". A write that failed so may have happened: who pays for one reads
// again.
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
    // An own write reaches own listeners before its task ends.
    Task<WriteResult> Put(std::string path, Json body, std::optional<int64_t> revision = {});
    Task<WriteResult> Delete(std::string path, std::optional<int64_t> revision = {});
    // The names may be dotted. A missing document is NotFound. Nothing when the revision was another than the one named.
    Task<std::optional<int64_t>> Update(std::string path, Json fields, std::optional<int64_t> revision = {});
    Task<> Increment(std::string path, std::string field, int64_t by);

    // The present state, "missing" too, and then the newest after changes. It outlasts lost connections and a change of
    // user; when the cloud refuses it, that is logged and it ends.
    Listening Listen(std::string path, Callback<StoredDocument> onChange);

private:
    Task<StoredDocument> Read(std::string path, double timeLimit);
    Task<WriteResult> WriteWhole(std::string path, std::optional<Json> body, std::optional<int64_t> revision);
    Task<std::optional<int64_t>> WritePart(std::string operation, std::string path, Json request);

    CloudConnection& _connection;
    CloudListeners& _listeners;
    Clocks& _clocks;
};
