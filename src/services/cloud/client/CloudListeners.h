#pragma once

#include "services/cloud/client/CloudDocuments.h"

#include <map>

class CloudConnection;
class CloudSession;

inline const std::string RemoteConfigurationPath = "config/values";

// Reads an answer that contains "revision" and "body".
StoredDocument ReadStoredDocument(const Json& answer);

// Keeps one request open for all documents that somebody listens to.
class CloudListeners : public Object
{
public:
    CloudListeners(CloudConnection& connection, CloudSession& session);

    // After a refusal, the listener is never called again.
    ListenerHandle Add(std::string path, Callback<StoredDocument> onChange, Callback<CloudErrorCode> onRefusal);
    bool IsListenedTo(const std::string& path) const { return _watches.contains(path); }
    // Passes on a state that another request of this game has received. Listeners that only know older ones are called
    // at once.
    void Notify(const std::string& path, const StoredDocument& document);

private:
    static constexpr int64_t NoRevision = -1;
    struct Listener
    {
        Callback<StoredDocument> OnChange;
        Callback<CloudErrorCode> OnRefusal;
        int64_t Revision = NoRevision;
    };
    struct Watch
    {
        std::vector<std::weak_ptr<Listener>> Listeners;
        int64_t Revision = NoRevision;
        // The next request asks for the current state even if it has not changed.
        bool IsInDoubt = true;
        // Another request has received a state after the open one was sent.
        bool IsOvertaken = false;
    };

    Task<> Run();
    Task<> ListenOnce();
    Json CollectPaths();
    void HandleChange(const std::string& path, const Json& change);
    void Deliver(Watch& watch, const StoredDocument& document);
    Task<> RefuseLater(std::weak_ptr<Listener> listener);
    void MarkAllInDoubt();
    void OnUserChanged();

    CloudConnection& _connection;
    CloudSession& _session;
    std::map<std::string, Watch> _watches;
    // Ends the open request, or the pause between two.
    CancelSource _openRequest;
    bool _isRunning = false;
    int _failures = 0;
};
