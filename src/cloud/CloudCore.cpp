#include "cloud/CloudCore.h"

#include "cloud/documents/DocumentWrite.h"
#include "cloud/Jobs.h"
#include "cloud/Requests.h"

#include <future>

struct CloudCore::Parts
{
    explicit Parts(CloudOptions options) : Options(std::move(options)) {}

    // Waits for the commit.
    void RunNow(std::function<void(Cloud::Transaction&)> work)
    {
        const auto done = std::make_shared<std::promise<void>>();
        Database.Add({std::move(work), [done](std::exception_ptr failure) {
                          failure ? done->set_exception(failure) : done->set_value();
                      }});
        done->get_future().get();
    }

    const CloudOptions Options;
    Cloud::AddressLimits Limits;
    Cloud::Listeners Listeners{[this](Cloud::DatabaseJob job) { Database.Add(std::move(job)); }};
    Cloud::DatabaseWorkers Database{
        Options, [this](const Cloud::DatabaseNews& news) { Listeners.OnNews(news); },
        [this](const std::string& caller, TimeSpan time)
        {
            if (!caller.empty())
                Limits.CountWork(caller, time, Options.UtcNow());
        }};
    Cloud::HashWorkers Hashes{Options.DatabaseThreads > 0 ? 2u : 0u};
    Cloud::Requests Requests{Options, Database, Hashes, Listeners, Limits};
    Cloud::Jobs Jobs{Options, Database};
    std::jthread Ticker;
};

CloudCore::CloudCore(CloudOptions options) : _parts(std::make_unique<Parts>(std::move(options)))
{
    if (_parts->Options.DatabaseThreads == 0)
        return;
    _parts->Ticker = std::jthread(
        [this](std::stop_token stop)
        {
            std::mutex mutex;
            std::unique_lock lock(mutex);
            for (std::condition_variable_any pause; !stop.stop_requested();)
            {
                Tick();
                pause.wait_for(lock, stop, std::chrono::seconds(1), [] { return false; });
            }
        });
}

CloudCore::~CloudCore()
{
    Close();
}

void CloudCore::Handle(const CloudRequest& request, CloudReply reply)
{
    _parts->Requests.Handle(request, std::move(reply));
}

void CloudCore::Tick()
{
    const DateTime now = _parts->Options.UtcNow();
    _parts->Jobs.RunDue(now);
    _parts->Listeners.AnswerOld(now);
    _parts->Limits.ForgetOld(now);
}

void CloudCore::Close()
{
    _parts->Ticker = {};
    _parts->Hashes.Stop();
    _parts->Database.Stop();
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

// In portions, so that a running server does not wait for whoever reads them.
void CloudCore::ForEachReport(const std::function<void(const std::string&)>& visit)
{
    std::vector<Cloud::SqlRow> rows;
    do
    {
        const int64_t last = rows.empty() ? -1 : rows.back().Number(0);
        _parts->RunNow(
            [&](Cloud::Transaction& transaction) {
                rows = transaction.Run(
                    "SELECT number, body FROM reports WHERE number > $1 ORDER BY number LIMIT 500", {last});
            });
        for (const Cloud::SqlRow& row : rows)
            visit(row[1]);
    } while (!rows.empty());
}
