#pragma once

#include "base/tasks/CompletionSource.h"
#include "services/cloud/client/CloudDocuments.h"
#include "services/cloud/client/TreePath.h"

#include <deque>

class CloudConnection;
class CloudListeners;
class CloudSession;

struct NodeSnapshot
{
    // Empty if the node is missing or the cloud refuses it.
    std::optional<Json> Value;
    std::optional<CloudErrorCode> Error;
};

// The tree of the tournament's data, which is stored in documents. Listeners see the cloud's data and, on top, this
// game's writes that it does not contain yet. Without a connection or a user, reads and writes wait for as long as it
// takes. The nodes ".info/connected" and ".info/serverTimeOffset" (milliseconds) exist only in this class.
class CloudTree : public Object
{
public:
    CloudTree(CloudConnection& connection, CloudListeners& listeners, CloudSession& session);

    // Reads after all earlier writes. Does not throw if the node is missing or refused; see NodeSnapshot.
    Task<NodeSnapshot> Get(std::string path);
    // Writes are sent in order. Each task ends when the cloud has stored its write, or fails with a CloudError if that
    // is refused. Listeners in this game see a write in the next frame; only a refusal undoes it.
    Task<> Set(std::string path, Json value);
    Task<> Remove(std::string path);
    // Adds to a number after all earlier writes. Tries only once: after the error Unavailable, it may have happened or
    // not.
    Task<> Increment(std::string path, int64_t by);
    // Delivers the current value, and then every new one. If the cloud refuses, delivers the error and ends.
    ListenerHandle Listen(std::string path, Callback<NodeSnapshot> onValue);

    void GoOffline();
    void GoOnline();

private:
    struct Write
    {
        TreePath Path;
        std::optional<Json> Value;
        CompletionSource<> Done;
        // The document's revision with this write, once the cloud has stored it.
        int64_t Revision = 0;
    };
    struct Listener : Object
    {
        Listener(std::string path, Callback<NodeSnapshot> onValue) : Text(path), Path(path), OnValue(onValue) {}

        std::string Text;
        TreePath Path;
        Callback<NodeSnapshot> OnValue;
        ListenerHandle CloudListener;
        std::optional<StoredDocument> Record;
        // Writes that the cloud has stored but that Record does not contain yet.
        std::vector<Write> Accepted;
        std::optional<NodeSnapshot> LastDelivered;
    };

    // Waits for a user and for the cloud, and asks again until there is an answer.
    Task<Json> AskUntilAnswered(std::string operation, Json request);
    Task<> AwaitWrites();
    Task<> Enqueue(const std::string& path, std::optional<Json> value);
    Task<> SendWrites();
    Task<Json> Send(const Write& write);

    std::vector<std::weak_ptr<Listener>> Listeners();
    void Connect(Listener& listener);
    void OnRecord(Listener& listener, const StoredDocument& record);
    std::optional<Json> InfoValue(const std::string& path) const;
    // Nothing while it is not known yet.
    std::optional<NodeSnapshot> SnapshotFor(const Listener& listener) const;
    void NotifyListener(Listener& listener);
    void NotifyListeners();
    Task<> NotifyListenersNextFrame();

    CloudConnection& _connection;
    CloudListeners& _cloudListeners;
    CloudSession& _session;
    std::vector<std::weak_ptr<Listener>> _listeners;
    // The first one is being sent.
    std::deque<Write> _writes;
    bool _isOnline = true;
};
