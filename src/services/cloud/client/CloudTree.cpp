#include "services/cloud/client/CloudTree.h"

#include "engine/frame/Wait.h"
#include "services/cloud/client/CloudConnection.h"
#include "services/cloud/client/CloudListeners.h"
#include "services/cloud/client/CloudSession.h"

CloudTree::CloudTree(CloudConnection& connection, CloudListeners& listeners, CloudSession& session)
    : _connection(connection),
      _cloudListeners(listeners),
      _session(session)
{
    _connection.StateChanged.Add(this, &CloudTree::NotifyListenersNextFrame);
}

Task<NodeSnapshot> CloudTree::Get(std::string path)
{
    if (InfoValue(path))
    {
        co_await Wait::NextFrame();
        co_return NodeSnapshot{InfoValue(path)};
    }
    co_await AwaitWrites();
    const TreePath node(path);
    Json request = Json::Object();
    request.Set("path", node.Document);
    try
    {
        const StoredDocument record = ReadStoredDocument(co_await AskUntilAnswered("get", std::move(request)));
        _cloudListeners.Notify(node.Document, record);
        co_return NodeSnapshot{node.ValueIn(record.Body)};
    }
    catch (const CloudError& error)
    {
        co_return NodeSnapshot{.Error = error.Code};
    }
}

Task<> CloudTree::AwaitWrites()
{
    if (!_writes.empty())
        co_await Wait::Until([last = _writes.back().Done] { return last.IsEnded(); });
}

Task<> CloudTree::Increment(std::string path, int64_t by)
{
    co_await AwaitWrites();
    const TreePath node(path);
    Json request = Json::Object();
    request.Set("path", node.Document);
    request.Set("field", node.DottedMembers());
    request.Set("by", by);
    co_await _connection.PostAsCurrentUser("increment", std::move(request));
}

Task<Json> CloudTree::AskUntilAnswered(std::string operation, Json request)
{
    const auto mayAsk = [this] { return _isOnline && _session.User(); };
    for (int failures = 1;; ++failures)
    {
        if (!mayAsk())
            co_await Wait::Until(mayAsk);
        try
        {
            co_return co_await _connection.PostAsCurrentUser(operation, request);
        }
        catch (const CloudError& error)
        {
            if (error.Code != CloudErrorCode::Unavailable && error.Code != CloudErrorCode::SignedOut)
                throw;
        }
        co_await _connection.PauseAfter(failures);
    }
}

Task<> CloudTree::Set(std::string path, Json value)
{
    return Enqueue(path, value.IsNull() ? std::nullopt : std::optional(std::move(value)));
}

Task<> CloudTree::Remove(std::string path)
{
    return Enqueue(path, std::nullopt);
}

Task<> CloudTree::Enqueue(const std::string& path, std::optional<Json> value)
{
    const CompletionSource<> done;
    _writes.push_back({TreePath(path), std::move(value), done});
    NotifyListenersNextFrame();
    if (_writes.size() == 1)
        SendWrites();
    return done.GetTask();
}

Task<> CloudTree::SendWrites()
{
    for (bool hasMore = true; hasMore;)
    {
        Write write = _writes.front();
        std::exception_ptr refusal;
        try
        {
            write.Revision = (co_await Send(write)).At("revision").AsInt64();
        }
        catch (const std::exception&)
        {
            refusal = std::current_exception();
        }
        for (const auto& listener : Listeners())
            if (const auto held = listener.lock(); held && !refusal && held->Path.Document == write.Path.Document)
                if (!held->Record || held->Record->Revision < write.Revision)
                    held->Accepted.push_back(write);
        _writes.pop_front();
        hasMore = !_writes.empty();
        NotifyListeners();
        refusal ? write.Done.SetError(refusal) : write.Done.SetResult();
    }
}

Task<Json> CloudTree::Send(const Write& write)
{
    Json request = Json::Object();
    request.Set("path", write.Path.Document);
    if (!write.Path.Members.empty())
    {
        Json fields = Json::Object();
        fields.Set(write.Path.DottedMembers(), write.Value.value_or(Json()));
        request.Set("fields", std::move(fields));
        return AskUntilAnswered("update", std::move(request));
    }
    if (write.Value)
        request.Set("body", *write.Value);
    return AskUntilAnswered(write.Value ? "put" : "delete", std::move(request));
}

ListenerHandle CloudTree::Listen(std::string path, Callback<NodeSnapshot> onValue)
{
    const auto listener = std::make_shared<Listener>(std::move(path), std::move(onValue));
    _listeners.push_back(listener);
    Connect(*listener);
    NotifyListenersNextFrame();
    return ListenerHandle(listener);
}

void CloudTree::GoOffline()
{
    _isOnline = false;
    for (const auto& listener : Listeners())
        listener.lock()->CloudListener.Stop();
    NotifyListenersNextFrame();
}

void CloudTree::GoOnline()
{
    if (std::exchange(_isOnline, true))
        return;
    for (const auto& listener : Listeners())
        Connect(*listener.lock());
    NotifyListenersNextFrame();
}

std::vector<std::weak_ptr<CloudTree::Listener>> CloudTree::Listeners()
{
    std::erase_if(_listeners, [](const auto& listener) { return listener.expired() || listener.lock()->IsRetired(); });
    return _listeners;
}

void CloudTree::Connect(Listener& listener)
{
    if (!_isOnline)
        return;
    // These nodes need a request that stays open, because only that shows whether the cloud can be reached.
    if (InfoValue(listener.Text))
    {
        listener.CloudListener = _cloudListeners.Add(RemoteConfigurationPath, nullptr, nullptr);
        return;
    }
    const Callback<StoredDocument> onRecord(
        &listener, [tree = Ref<CloudTree>(this)](Listener& self, const StoredDocument& record)
        { tree ? tree->OnRecord(self, record) : void(); });
    const Callback<CloudErrorCode> onRefusal(
        &listener,
        [](Listener& self, CloudErrorCode code)
        {
            self.Retire();
            Callback(self.OnValue)({.Error = code});
        });
    listener.CloudListener = _cloudListeners.Add(listener.Path.Document, onRecord, onRefusal);
}

void CloudTree::OnRecord(Listener& listener, const StoredDocument& record)
{
    const bool isRevisionLower = listener.Record && record.Revision < listener.Record->Revision;
    std::erase_if(
        listener.Accepted, [&](const Write& write) { return isRevisionLower || write.Revision <= record.Revision; });
    listener.Record = record;
    NotifyListener(listener);
}

std::optional<Json> CloudTree::InfoValue(const std::string& path) const
{
    if (path == ".info/connected")
        return Json(_isOnline && _connection.IsConnected());
    if (path == ".info/serverTimeOffset")
        return Json(_connection.ServerTimeOffsetMilliseconds());
    return std::nullopt;
}

std::optional<NodeSnapshot> CloudTree::SnapshotFor(const Listener& listener) const
{
    if (auto info = InfoValue(listener.Text))
        return NodeSnapshot{std::move(info)};
    bool isKnown = listener.Record.has_value();
    std::optional<Json> record = isKnown ? listener.Record->Body : std::nullopt;
    const auto applyWrite = [&](const Write& write)
    {
        if (write.Path.Document != listener.Path.Document)
            return;
        record = write.Path.WithValue(record, write.Value);
        isKnown |= write.Path.Contains(listener.Path);
    };
    std::ranges::for_each(listener.Accepted, applyWrite);
    std::ranges::for_each(_writes, applyWrite);
    return isKnown ? std::optional(NodeSnapshot{listener.Path.ValueIn(record)}) : std::nullopt;
}

void CloudTree::NotifyListener(Listener& listener)
{
    const std::optional<NodeSnapshot> seen = SnapshotFor(listener);
    if (!seen || (listener.LastDelivered && listener.LastDelivered->Value == seen->Value))
        return;
    listener.LastDelivered = seen;
    // A copy, because the callback may destroy its own listener.
    const Callback<NodeSnapshot> onValue = listener.OnValue;
    Guarded("cloud listener", [&] { onValue(*seen); });
}

void CloudTree::NotifyListeners()
{
    for (const auto& listener : Listeners())
        if (const auto held = listener.lock())
            NotifyListener(*held);
}

Task<> CloudTree::NotifyListenersNextFrame()
{
    co_await Wait::NextFrame();
    NotifyListeners();
}
