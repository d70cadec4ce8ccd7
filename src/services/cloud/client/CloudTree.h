#pragma once

#include "base/tasks/CompletionSource.h"
#include "services/cloud/client/TreePath.h"
#include "services/cloud/DocumentDatabase.h"
#include "services/cloud/RealtimeDatabase.h"

#include <deque>

class CloudConnection;
class CloudListeners;
class CloudSession;

// The realtime tree, made of documents. A listener sees the cloud's record with the own writes laid over it that the
// record does not hold yet.
class CloudTree : public Object, public IRealtimeDatabase
{
public:
    CloudTree(CloudConnection& connection, CloudListeners& listeners, CloudSession& session);

    Task<NodeSnapshot> Get(std::string path) override;
    Task<> Set(std::string path, Json value) override;
    Task<> Remove(std::string path) override;
    Listening Listen(std::string path, Callback<NodeSnapshot> onValue) override;
    void GoOffline() override;
    void GoOnline() override;

private:
    struct Write
    {
        TreePath Path;
        std::optional<Json> Value;
        CompletionSource<> Done;
        // Of the record, once the cloud has it.
        int64_t Revision = 0;
    };
    struct Listener : Object
    {
        Listener(std::string path, Callback<NodeSnapshot> onValue) : Text(path), Path(path), OnValue(onValue) {}

        std::string Text;
        TreePath Path;
        Callback<NodeSnapshot> OnValue;
        Listening ToCloud;
        std::optional<StoredDocument> Record;
        // Writes that the cloud has, and that have not come back with the record yet.
        std::vector<Write> Accepted;
        std::optional<NodeSnapshot> Told;
    };

    // Waits for a user and for the cloud, and asks again until there is an answer.
    Task<Json> AskUntilAnswered(std::string operation, Json request);
    Task<> Enqueue(const std::string& path, std::optional<Json> value);
    Task<> SendWrites();
    Task<Json> Send(const Write& write);

    std::vector<std::weak_ptr<Listener>> Listeners();
    void Connect(Listener& listener);
    void OnRecord(Listener& listener, const StoredDocument& record);
    std::optional<Json> InfoValue(const std::string& path) const;
    // Nothing while it is not known yet.
    std::optional<NodeSnapshot> SeenBy(const Listener& listener) const;
    void TellChange(Listener& listener);
    void TellChanges();
    Task<> TellChangesNextFrame();

    CloudConnection& _connection;
    CloudListeners& _cloudListeners;
    CloudSession& _session;
    std::vector<std::weak_ptr<Listener>> _listeners;
    // The first one is under way.
    std::deque<Write> _writes;
    bool _isOnline = true;
};
