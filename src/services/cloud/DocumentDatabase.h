#pragma once

#include "base/events/Callback.h"
#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "cloud/CloudError.h"
#include "services/cloud/Listening.h"

#include <optional>
#include <string>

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
class IDocumentDatabase
{
public:
    virtual ~IDocumentDatabase() = default;

    virtual Task<StoredDocument> Get(std::string path) = 0;
    // An own write reaches own listeners before its task ends.
    virtual Task<WriteResult> Put(std::string path, Json body, std::optional<int64_t> revision = {}) = 0;
    virtual Task<WriteResult> Delete(std::string path, std::optional<int64_t> revision = {}) = 0;
    // The names may be dotted. A missing document is NotFound.
    virtual Task<int64_t> Update(std::string path, Json fields) = 0;
    virtual Task<> Increment(std::string path, std::string field, int64_t by) = 0;

    // The present state, "missing" too, and then the newest after changes. It outlasts lost connections and a change of
    // user; when the cloud refuses it, that is logged and it ends.
    virtual Listening Listen(std::string path, Callback<StoredDocument> onChange) = 0;
};
