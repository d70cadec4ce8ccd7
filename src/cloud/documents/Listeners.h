#pragma once

#include "cloud/database/DatabaseWorkers.h"
#include "cloud/documents/DocumentPath.h"

#include <atomic>
#include <map>
#include <set>
#include <unordered_map>

namespace Cloud
{
// Requests that wait until one of their documents has another revision than the client knows. Because the client sends
// the revisions it knows, any server can answer, and there is no need for a log of changes.
class Listeners
{
public:
    using Reply = std::function<void(Answer)>;

    explicit Listeners(std::function<void(DatabaseJob)> addJob) : _addJob(std::move(addJob)) {}

    void Add(const Json& request, std::string address, std::string token, DateTime now, Reply reply);
    void OnDocumentsChanged(const DocumentChanges& changes);
    // Tells those that have waited long enough that nothing has changed.
    void AnswerOld(DateTime now);
    void AnswerAll();

private:
    struct Waiting
    {
        std::string Address;
        std::string Token;
        std::vector<std::pair<std::string, int64_t>> Revisions;
        DateTime Since;
        Reply Send;
        // True while a comparison waits for the database. It will find everything written until it begins, so a second
        // one is not needed.
        mutable std::atomic<bool> IsToBeCompared = false;
    };
    using Listener = std::shared_ptr<const Waiting>;

    static std::optional<Answer> FindChanges(Transaction& transaction, const Waiting& waiting);
    void Compare(const Listener& listener);
    // Does nothing when the listener was answered before.
    void End(const Listener& listener, Answer answer);
    void EndWithoutChanges(const std::function<bool(const Waiting&)>& isDue);

    std::function<void(DatabaseJob)> _addJob;
    std::mutex _mutex;
    // Sorted by age, so that listeners are always woken in the same order.
    std::map<uint64_t, Listener> _waiting;
    std::unordered_map<const Waiting*, uint64_t> _numbers;
    std::set<std::pair<std::string_view, uint64_t>> _byPath;
    uint64_t _lastNumber = 0;
};
}
