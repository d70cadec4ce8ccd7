#include "cloud/documents/Listeners.h"

namespace Cloud
{
namespace
{
constexpr size_t MaxListenedPaths = 32;
// Shorter than the usual timeout of proxies.
constexpr double LongestWaitSeconds = 25;
}

void Listeners::Add(const Json& request, std::string address, std::string token, DateTime now, Reply reply)
{
    const auto& paths = ObjectMember(request, "paths").Members();
    if (paths.size() > MaxListenedPaths)
        Refuse(CloudErrorCode::BadRequest, "One request listens to at most 32 paths.");
    std::vector<std::pair<std::string, int64_t>> revisions;
    for (const auto& [path, revision] : paths)
        revisions.emplace_back(DocumentPath(path).Text, RequireInteger(revision, "A revision"));

    // Registered before the first comparison, because a change between the two would be missed otherwise.
    const Listener listener =
        std::make_shared<Waiting>(std::move(address), std::move(token), std::move(revisions), now, std::move(reply));
    {
        const std::lock_guard lock(_mutex);
        _waiting[++_lastNumber] = listener;
        _numbers[listener.get()] = _lastNumber;
        for (const auto& [path, revision] : listener->Revisions)
            _byPath.emplace(path, _lastNumber);
    }
    Compare(listener);
}

std::optional<Answer> Listeners::FindChanges(Transaction& transaction, const Waiting& waiting)
{
    const Caller caller = FindCaller(transaction, waiting.Token);
    Answer changed;
    for (const auto& [path, known] : waiting.Revisions)
    {
        if (!MayRead(transaction, caller, DocumentPath(path)))
            changed.AddRawJson(path, Answer().Add("error", EnumName(CloudErrorCode::Denied)).Write());
        else if (changed.Size() < MaxCloudBytes && transaction.RevisionOf(path) != known)
        {
            const Document document = transaction.Get(path);
            changed.AddRawJson(
                path, Answer().Add("revision", document.Revision).AddRawJson("body", document.TextOrNull()).Write());
        }
    }
    return changed.Size() == 0 ? std::nullopt : std::optional(Answer().AddRawJson("changed", changed.Write()));
}

void Listeners::Compare(const Listener& listener)
{
    if (listener->IsToBeCompared.exchange(true))
        return;
    const auto changes = std::make_shared<std::optional<Answer>>();
    _addJob(
        {[listener, changes](Transaction& transaction)
         {
             listener->IsToBeCompared = false;
             *changes = FindChanges(transaction, *listener);
         },
         [this, listener, changes](std::exception_ptr failure)
         {
             if (failure || *changes)
                 End(listener, failure ? RefusalFor(failure) : std::move(**changes));
         },
         listener->Address});
}

void Listeners::End(const Listener& listener, Answer answer)
{
    {
        const std::lock_guard lock(_mutex);
        const auto number = _numbers.extract(listener.get());
        if (!number)
            return;
        for (const auto& [path, revision] : listener->Revisions)
            _byPath.erase({path, number.mapped()});
        _waiting.erase(number.mapped());
    }
    listener->Send(std::move(answer));
}

void Listeners::OnDocumentsChanged(const DocumentChanges& changes)
{
    std::unique_lock lock(_mutex);
    std::map<uint64_t, Listener> woken = changes.HasUnknownPaths ? _waiting : std::map<uint64_t, Listener>();
    for (const std::string& path : changes.Paths)
        for (auto one = _byPath.lower_bound({path, 0}); one != _byPath.end() && one->first == path; ++one)
            woken[one->second] = _waiting.at(one->second);
    lock.unlock();
    for (const auto& [number, listener] : woken)
        Compare(listener);
}

void Listeners::AnswerOld(DateTime now)
{
    EndWithoutChanges(
        [&](const Waiting& one)
        { return now < one.Since.AddHours(-1) || (now - one.Since).TotalSeconds() >= LongestWaitSeconds; });
}

void Listeners::AnswerAll()
{
    EndWithoutChanges([](const Waiting&) { return true; });
}

void Listeners::EndWithoutChanges(const std::function<bool(const Waiting&)>& isDue)
{
    std::vector<Listener> due;
    std::unique_lock lock(_mutex);
    for (const auto& [number, listener] : _waiting)
        if (isDue(*listener))
            due.push_back(listener);
    lock.unlock();
    for (const Listener& listener : due)
        End(listener, Answer().Add("changed", Json::Object()));
}
}
