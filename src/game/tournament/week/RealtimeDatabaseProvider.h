#pragma once

#include "base/events/Event.h"
#include "base/tasks/CancelToken.h"
#include "services/cloud/client/CloudTree.h"

class FirebaseProvider;
class GlobalEventManager;
class InternetConnectionInfoService;

// The game's one way into the tournament's database. It connects when somebody asks, knows the server's clock, and
// rests while the game is paused.
class RealtimeDatabaseProvider : public Object
{
public:
    RealtimeDatabaseProvider(
        FirebaseProvider& firebase, InternetConnectionInfoService& internet, CloudTree& database,
        GlobalEventManager& events);

    // Null while the cloud cannot be used.
    CloudTree* Database() const;
    // Whether the device is online, looked at once a second from the first connection on.
    bool IsConnected() const { return _isConnected; }
    Event<bool> OnConnectionStatusChangedEvent;
    // The server's clock minus the device's, in milliseconds.
    double ServerTimeOffset() const { return _serverTimeOffset; }

    // Both end when the server has answered, however long that takes; the first begins when the device is online.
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
    Listening _socket;
    Listening _clock;
    CancelSource _reconnection;
    double _serverTimeOffset = 0;
    bool _isConnected = false;
    bool _isSocketOpened = false;
    bool _isConnectionRequested = false;
    bool _isConnectionSurveyStarted = false;
};

// False, with an error in the log, for a delivery that the database has refused.
bool IsDelivered(const NodeSnapshot& snapshot);
