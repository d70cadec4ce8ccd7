#pragma once

#include "cloud/database/DatabaseWorkers.h"
#include "cloud/documents/DocumentPath.h"

#include <atomic>
#include <map>
#include <set>
#include <unordered_map>

namespace Cloud
{
// Requests that wait until one of their documents differs from what the client knows. Since each says what that is, any
// server can answer it, and nobody keeps a log of changes.
class Listeners
{
public:
    using Reply = std::function<void(Answer)>;

    explicit Listeners(std::function<void(DatabaseJob)> addJob) : _addJob(std::move(addJob)) {}

    void Add(const Json& request, std::string caller, std::string token, DateTime now, Reply reply);
    void OnNews(const DatabaseNews& news);
    // Those that have waited long enough hear that nothing has changed.
    void AnswerOld(DateTime now);
    void AnswerAll();

private:
    struct Waiting
    {
        std::string Caller;
        std::string Token;
        std::vector<std::pair<std::string, int64_t>> Revisions;
        DateTime Since;
        Reply Send;
        // Until it begins, a comparison finds whatever else is written.
        mutable std::atomic<bool> IsToBeCompared = false;
    };
    using Listener = std::shared_ptr<const Waiting>;

    static std::optional<Answer> FindChanges(Transaction& transaction, const Waiting& waiting);
    void Compare(const Listener& listener);
    // Only the first answer counts.
    void End(const Listener& listener, Answer answer);
    void EndWithoutChanges(const std::function<bool(const Waiting&)>& isDue);

    std::function<void(DatabaseJob)> _addJob;
    std::mutex _mutex;
    // By their age, so that they are always woken in the same order.
    std::map<uint64_t, Listener> _waiting;
    std::unordered_map<const Waiting*, uint64_t> _numbers;
    std::set<std::pair<std::string_view, uint64_t>> _byPath;
    uint64_t _lastNumber = 0;
};
}
