#include "services/cloud/client/CloudListeners.h"

#include "cloud/documents/DocumentPath.h"
#include "engine/frame/Wait.h"
#include "services/cloud/client/CloudConnection.h"
#include "services/cloud/client/CloudSession.h"

namespace
{
constexpr size_t MostListenedPaths = 32;
// More than the 25 seconds after which the cloud answers even if nothing has changed.
constexpr double ListenSeconds = 35;

// All documents share one request, which would fail because of a single invalid path.
bool IsValidDocumentPath(const std::string& path)
{
    try
    {
        return !Cloud::DocumentPath(path).Names.empty();
    }
    catch (const CloudError&)
    {
        return false;
    }
}
}

StoredDocument ReadStoredDocument(const Json& answer)
{
    const Json& body = answer.At("body");
    return {body.IsNull() ? std::nullopt : std::optional(body), answer.At("revision").AsInt64()};
}

CloudListeners::CloudListeners(CloudConnection& connection, CloudSession& session)
    : _connection(connection),
      _session(session)
{
    _session.Changed.Add(this, &CloudListeners::OnUserChanged);
}

ListenerHandle CloudListeners::Add(
    std::string path, Callback<StoredDocument> onChange, Callback<CloudErrorCode> onRefusal)
{
    const auto listener = std::make_shared<Listener>(Listener{std::move(onChange), std::move(onRefusal)});
    const auto isHeld = [](const auto& entry)
    { return std::ranges::any_of(entry.second.Listeners, [](const auto& one) { return !one.expired(); }); };
    const bool isFull = !IsListenedTo(path) && size_t(std::ranges::count_if(_watches, isHeld)) >= MostListenedPaths;
    if (isFull || !IsValidDocumentPath(path))
    {
        RefuseLater(listener);
        return ListenerHandle(listener);
    }
    Watch& watch = _watches[path];
    watch.Listeners.push_back(listener);
    watch.IsInDoubt = true;
    _isRunning ? _openRequest.Cancel() : void(Run());
    return ListenerHandle(listener);
}

Task<> CloudListeners::RefuseLater(std::weak_ptr<Listener> listener)
{
    co_await Wait::NextFrame();
    if (const auto held = listener.lock())
        held->OnRefusal(CloudErrorCode::BadRequest);
}

void CloudListeners::OnUserChanged()
{
    MarkAllInDoubt();
    _openRequest.Cancel();
}

void CloudListeners::MarkAllInDoubt()
{
    for (auto& [path, watch] : _watches)
        watch.IsInDoubt = true;
}

Task<> CloudListeners::Run()
{
    _isRunning = true;
    while (!_watches.empty())
    {
        // Waits until all listeners of this frame have been added, so that they share one new request.
        if (_openRequest.IsCancelled())
            co_await Wait::NextUpdate();
        _openRequest = {};
        try
        {
            co_await ListenOnce();
        }
        catch (const TaskCancelled&)
        {
            if (!_openRequest.IsCancelled())
                break;
        }
    }
    _isRunning = false;
}

Task<> CloudListeners::ListenOnce()
{
    const CancelToken cancel = _openRequest.Token();
    Json request = Json::Object();
    if (request.Set("paths", CollectPaths()); request.At("paths").Members().empty())
    {
        // Waits until there is a user.
        if (!_watches.empty())
            co_await Task<>().With(cancel);
        co_return;
    }
    try
    {
        const Json answer = co_await _connection.PostAsCurrentUser("listen", request, ListenSeconds, cancel);
        for (const auto& [path, change] : answer.At("changed").Members())
            HandleChange(path, change);
        _failures = 0;
        co_return;
    }
    catch (const TaskCancelled&)
    {
        throw;
    }
    catch (const std::exception&)
    {
        // Makes the cloud answer the next request at once when it is back.
        MarkAllInDoubt();
    }
    co_await _connection.PauseAfter(++_failures, cancel);
}

Json CloudListeners::CollectPaths()
{
    for (auto& [path, watch] : _watches)
        std::erase_if(watch.Listeners, [](const auto& listener) { return listener.expired(); });
    std::erase_if(_watches, [](const auto& entry) { return entry.second.Listeners.empty(); });
    Json paths = Json::Object();
    for (auto& [path, watch] : _watches)
    {
        watch.IsOvertaken = false;
        if (_session.User() || path == RemoteConfigurationPath)
            paths.Set(path, watch.IsInDoubt ? NoRevision : watch.Revision);
    }
    return paths;
}

void CloudListeners::HandleChange(const std::string& path, const Json& change)
{
    const auto found = _watches.find(path);
    if (found == _watches.end())
        return;
    if (change.Find("error"))
    {
        const auto refused = _watches.extract(found);
        for (const auto& listener : refused.mapped().Listeners)
            if (const auto held = listener.lock())
                Guarded("cloud listener", [&] { held->OnRefusal(CloudErrorCode::Denied); });
        return;
    }
    // The revision may also be lower for good, after the database was restored from a backup.
    const StoredDocument document = ReadStoredDocument(change);
    if (!found->second.IsOvertaken || document.Revision >= found->second.Revision)
        Deliver(found->second, document);
}

void CloudListeners::Notify(const std::string& path, const StoredDocument& document)
{
    const auto found = _watches.find(path);
    if (found == _watches.end() || document.Revision < found->second.Revision)
        return;
    found->second.IsOvertaken = true;
    Deliver(found->second, document);
}

void CloudListeners::Deliver(Watch& watch, const StoredDocument& document)
{
    watch.Revision = document.Revision;
    watch.IsInDoubt = false;
    for (const auto& listener : std::vector(watch.Listeners))
        if (const auto held = listener.lock();
            held && std::exchange(held->Revision, document.Revision) != document.Revision)
            Guarded("cloud listener", [&] { held->OnChange(document); });
}
