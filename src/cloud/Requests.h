#pragma once

#include "cloud/AddressLimits.h"
#include "cloud/documents/Listeners.h"
#include "cloud/FairWorkers.h"

namespace Cloud
{
class AccountRequest;

// Recognises what a request asks for, runs it in the database and sends the answer.
class Requests
{
public:
    Requests(
        const CloudOptions& options, DatabaseWorkers& database, FairWorkers& hashWorkers, Listeners& listeners,
        AddressLimits& limits)
        : _options(options),
          _database(database),
          _hashWorkers(hashWorkers),
          _listeners(listeners),
          _limits(limits)
    {
    }

    void Handle(const CloudRequest& request, CloudReply reply);

private:
    // The part of a request that is kept while it waits.
    struct Call
    {
        std::string Address;
        std::string Token;
        CloudReply Reply;
    };

    void Route(const CloudRequest& request, const Call& call);
    void RunOperation(std::string_view name, Json body, const Call& call);
    void OpenAccount(std::shared_ptr<AccountRequest> account, const Call& call);
    void CheckPhrase(const std::shared_ptr<AccountRequest>& account, const Call& call);
    void KeepReports(const CloudRequest& request, const Call& call);
    void Recount(std::string_view query, const Call& call);

    // Sends the answer after the commit.
    void Transact(const Call& call, std::function<Answer(Transaction&)> work, bool isContested = false);
    void Send(const Call& call, Answer answer);
    void TakeOrRefuse(const Call& call, Allowance what, size_t amount = 1);

    const CloudOptions& _options;
    DatabaseWorkers& _database;
    FairWorkers& _hashWorkers;
    Listeners& _listeners;
    AddressLimits& _limits;
};
}
