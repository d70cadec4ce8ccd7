#include "cloud/CloudCore.h"

#include "cloud/documents/DocumentWrite.h"
#include "cloud/PeriodicJobs.h"
#include "cloud/reports/Reports.h"
#include "cloud/Requests.h"

#include <future>

namespace
{
// With more than this, some would wait longer than their clients do.
constexpr size_t MaxWaitingHashes = 100;
}

struct CloudCore::Parts
{
    explicit Parts(CloudOptions options) : Options(std::move(options)) {}

    // Waits for the commit.
    void RunNow(std::function<void(Cloud::Transaction&)> work)
    {
        const auto done = std::make_shared<std::promise<void>>();
        Database.Add(
            {std::move(work),
             [done](std::exception_ptr failure) { failure ? done->set_exception(failure) : done->set_value(); }});
        done->get_future().get();
    }

    const CloudOptions Options;
    Cloud::AddressLimits Limits{Options.AddressLimits};
    Cloud::Listeners Listeners{[this](Cloud::DatabaseJob job) { Database.Add(std::move(job)); }};
    Cloud::DatabaseWorkers Database{
        Options, Limits, [this](const Cloud::DocumentChanges& changes) { Listeners.OnDocumentsChanged(changes); }};
    // Only two threads, because each hash takes much memory.
    Cloud::FairWorkers HashWorkers{Options.DatabaseThreads > 0 ? 2u : 0u, MaxWaitingHashes};
    Cloud::Requests Requests{Options, Database, HashWorkers, Listeners, Limits};
    Cloud::PeriodicJobs PeriodicJobs{Options, [this](const auto& work) { RunNow(work); }};
    // Two threads, because jobs wait for the database, and listeners must not wait for the jobs.
    std::jthread Worker;
    std::jthread Ticker;

    void ForgetOld()
    {
        Listeners.AnswerOld(Options.UtcNow());
        Limits.ForgetOld(Options.UtcNow());
    }
};

namespace
{
std::jthread EverySecond(std::function<void()> act)
{
    return std::jthread(
        [act = std::move(act)](std::stop_token stop)
        {
            std::mutex mutex;
            std::unique_lock lock(mutex);
            for (std::condition_variable_any pause; !stop.stop_requested();)
            {
                act();
                pause.wait_for(lock, stop, std::chrono::seconds(1), [] { return false; });
            }
        });
}
}

CloudCore::CloudCore(CloudOptions options) : _parts(std::make_unique<Parts>(std::move(options)))
{
    if (_parts->Options.DatabaseThreads == 0)
        return;
    if (_parts->Options.HasOtherPlayers)
        _parts->Worker = EverySecond([this] { _parts->PeriodicJobs.RunDue(_parts->Options.UtcNow()); });
    _parts->Ticker = EverySecond([this] { _parts->ForgetOld(); });
}

CloudCore::~CloudCore()
{
    Close();
}

const CloudOptions& CloudCore::Options() const
{
    return _parts->Options;
}

bool CloudCore::AdmitConnection(const std::string& address)
{
    return _parts->Limits.Take(address, Cloud::Allowance::Requests, 1, _parts->Options.UtcNow());
}

void CloudCore::Handle(const CloudRequest& request, CloudReply reply)
{
    _parts->Requests.Handle(request, std::move(reply));
}

void CloudCore::Tick()
{
    _parts->PeriodicJobs.RunDue(_parts->Options.UtcNow());
    _parts->ForgetOld();
}

void CloudCore::Close()
{
    _parts->Ticker = {};
    _parts->HashWorkers.Stop();
    // A long job that has already begun ends at its next transaction, which the stopped database refuses.
    _parts->Worker.request_stop();
    _parts->Database.Stop();
    _parts->Worker = {};
    _parts->Listeners.AnswerAll();
}

std::optional<Json> CloudCore::ReadDocument(const std::string& path)
{
    Cloud::Document document;
    _parts->RunNow([&](Cloud::Transaction& transaction) { document = transaction.Get(path); });
    return document.Body();
}

void CloudCore::WriteDocument(const std::string& path, const std::optional<Json>& body)
{
    if (body && !body->IsObject())
        throw ArgumentError("A document is a JSON object.");
    _parts->RunNow([&](Cloud::Transaction& transaction)
                   { Cloud::WriteDocument(transaction, Cloud::DocumentPath(path), body); });
}

void CloudCore::Publish(const std::string& key, const std::optional<std::string>& value)
{
    _parts->RunNow(
        [&](Cloud::Transaction& transaction)
        {
            const Json before = transaction.Get(Cloud::ConfigurationPath).Body().value_or(Json::Object());
            Json values = Json::Object();
            for (const auto& [name, text] : before.Members())
                if (value || name != key)
                    values.Set(name, text);
            if (value)
                values.Set(key, *value);
            Cloud::WriteDocument(transaction, Cloud::DocumentPath(Cloud::ConfigurationPath), values);
        });
}

void CloudCore::ForEachReport(const std::function<void(const std::string&)>& visit)
{
    _parts->RunNow([&](Cloud::Transaction& transaction) { Cloud::ForEachReport(transaction, visit); });
}
