#pragma once

#include "base/events/Event.h"
#include "base/tasks/CancelToken.h"
#include "services/cloud/client/CloudTree.h"

class FirebaseProvider;
class GlobalEventManager;
class InternetConnectionInfoService;

// The game's only access to the tournament's database. It connects on request, knows the server's clock, and goes
// offline while the game is paused.
class RealtimeDatabaseProvider : public Object
{
public:
    RealtimeDatabaseProvider(
        FirebaseProvider& firebase, InternetConnectionInfoService& internet, CloudTree& database,
        GlobalEventManager& events);

    // Null while the cloud cannot be used.
    CloudTree* Database() const;
    // Whether the device is online. Checked once a second after the first request for a connection.
    bool IsConnected() const { return _isConnected; }
    Event<bool> OnConnectionStatusChangedEvent;
    // The server's clock minus the device's, in milliseconds.
    double ServerTimeOffset() const { return _serverTimeOffset; }

    // Both end when the server has answered, however long that takes. AwaitConnection first waits until the device is
    // online.
    Task<> AwaitConnection();
    Task<> RequestConnection();

private:
    void OnConnectionStatusChanged(const NodeSnapshot& snapshot);
    void OnServerTimeOffsetChanged(const NodeSnapshot& snapshot);
    Task<> InternetConnectionSurvey();
    void OnPause(bool isPause);
    Task<> GoOnline(CancelToken token);

    FirebaseProvider& _firebaseProvider;
    InternetConnectionInfoService& _internetConnectionInfoService;
    CloudTree& _database;
    ListenerHandle _connectionListener;
    ListenerHandle _clockListener;
    CancelSource _reconnection;
    double _serverTimeOffset = 0;
    bool _isConnected = false;
    bool _isSocketOpened = false;
    bool _isConnectionRequested = false;
    bool _isConnectionSurveyStarted = false;
};

// Returns false and logs an error if the database has refused the request.
bool IsDelivered(const NodeSnapshot& snapshot);
