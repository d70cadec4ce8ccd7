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
    // Nothing when the node is missing, or refused.
    std::optional<Json> Value;
    std::optional<CloudErrorCode> Error;
};

// The realtime tree of the tournament, made of documents. A listener sees the cloud's record with the own writes laid
// over it that the record does not hold yet. Reads and writes wait without a limit while there is no connection or no
// user. The nodes ".info/connected" and ".info/serverTimeOffset" (milliseconds) are kept here.
class CloudTree : public Object
{
public:
    CloudTree(CloudConnection& connection, CloudListeners& listeners, CloudSession& session);

    // After all earlier writes. A missing node and a refusal are results.
    Task<NodeSnapshot> Get(std::string path);
    // Writes go out in their order and end when the server has them; a refusal is a CloudError. Own listeners see a
    // write in the next frame, and only a refusal undoes it.
    Task<> Set(std::string path, Json value);
    Task<> Remove(std::string path);
    // Adds to a number after all earlier writes, and tries once: after Unavailable it may have happened.
    Task<> Increment(std::string path, int64_t by);
    // The present value, then each other one. A refused listener gets the error and ends.
    Listening Listen(std::string path, Callback<NodeSnapshot> onValue);

    void GoOffline();
    void GoOnline();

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
    Task<> AwaitWrites();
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
