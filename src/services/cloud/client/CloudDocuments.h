#pragma once

#include "services/cloud/DocumentDatabase.h"

class Clocks;
class CloudConnection;
class CloudListeners;

class CloudDocuments : public Object, public IDocumentDatabase
{
public:
    CloudDocuments(CloudConnection& connection, CloudListeners& listeners, Clocks& clocks)
        : _connection(connection),
          _listeners(listeners),
          _clocks(clocks)
    {
    }

    Task<StoredDocument> Get(std::string path) override;
    Task<WriteResult> Put(std::string path, Json body, std::optional<int64_t> revision = {}) override;
    Task<WriteResult> Delete(std::string path, std::optional<int64_t> revision = {}) override;
    Task<int64_t> Update(std::string path, Json fields) override;
    Task<> Increment(std::string path, std::string field, int64_t by) override;
    Listening Listen(std::string path, Callback<StoredDocument> onChange) override;

private:
    Task<StoredDocument> Read(std::string path, double timeLimit);
    Task<WriteResult> WriteWhole(std::string path, std::optional<Json> body, std::optional<int64_t> revision);
    Task<int64_t> WritePart(std::string operation, std::string path, Json request);

    CloudConnection& _connection;
    CloudListeners& _listeners;
    Clocks& _clocks;
};
