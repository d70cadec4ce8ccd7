#include "game/tournament/week/RealtimeDatabaseProvider.h"

#include "base/log/Dbg.h"
#include "engine/frame/Wait.h"
#include "game/tournament/week/TournamentUtils.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/application/GlobalEventManager.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
constexpr double ReconnectionIntervalMs = 500;
constexpr double ConnectionSurveyIntervalMs = 1000;
}

bool IsDelivered(const NodeSnapshot& snapshot)
{
    if (snapshot.Error)
        Dbg::LogError("[Tournament] The database refuses a node: " + EnumName(*snapshot.Error));
    return !snapshot.Error;
}

RealtimeDatabaseProvider::RealtimeDatabaseProvider(
    FirebaseProvider& firebase, InternetConnectionInfoService& internet, CloudTree& database,
    GlobalEventManager& events)
    : _firebaseProvider(firebase),
      _internetConnectionInfoService(internet),
      _database(database)
{
    events.OnAppPause.Add(this, &RealtimeDatabaseProvider::OnPause);
}

CloudTree* RealtimeDatabaseProvider::Database() const
{
    return _firebaseProvider.IsDependenciesAvailable() ? &_database : nullptr;
}

Task<> RealtimeDatabaseProvider::AwaitConnection()
{
    co_await Wait::Until([this] { return _internetConnectionInfoService.IsConnected(); });
    co_await RequestConnection();
}

Task<> RealtimeDatabaseProvider::RequestConnection()
{
    _isConnectionRequested = true;
    co_await Wait::Until([this] { return Database() != nullptr; });
    if (!_connectionListener)
    {
        _connectionListener =
            _database.Listen(".info/connected", {this, &RealtimeDatabaseProvider::OnConnectionStatusChanged});
        _clockListener =
            _database.Listen(".info/serverTimeOffset", {this, &RealtimeDatabaseProvider::OnServerTimeOffsetChanged});
    }
    if (!std::exchange(_isConnectionSurveyStarted, true))
        InternetConnectionSurvey();
    co_await Wait::Until([this] { return _isSocketOpened; });
}

void RealtimeDatabaseProvider::OnConnectionStatusChanged(const NodeSnapshot& snapshot)
{
    if (IsDelivered(snapshot))
        _isSocketOpened = TournamentUtils::ParseIsConnected(snapshot.Value);
}

void RealtimeDatabaseProvider::OnServerTimeOffsetChanged(const NodeSnapshot& snapshot)
{
    if (IsDelivered(snapshot))
        _serverTimeOffset = TournamentUtils::ParseServerTimeOffset(snapshot.Value);
}

Task<> RealtimeDatabaseProvider::InternetConnectionSurvey()
{
    for (;;)
    {
        const bool isConnected = _internetConnectionInfoService.IsConnected();
        if (std::exchange(_isConnected, isConnected) != isConnected)
            OnConnectionStatusChangedEvent(isConnected);
        co_await Wait::Seconds(ConnectionSurveyIntervalMs / 1000);
    }
}

void RealtimeDatabaseProvider::OnPause(bool isPause)
{
    if (!_isConnectionRequested)
        return;
    std::exchange(_reconnection, CancelSource()).Cancel();
    if (!isPause)
        GoOnline(_reconnection.Token());
    else if (Database())
        _database.GoOffline();
}

Task<> RealtimeDatabaseProvider::GoOnline(CancelToken token)
{
    try
    {
        co_await Wait::Seconds(ReconnectionIntervalMs / 1000, token);
        if (!Database())
            co_return;
        _database.GoOnline();
        OnServerTimeOffsetChanged(co_await _database.Get(".info/serverTimeOffset").With(token));
    }
    catch (const TaskCancelled&)
    {
        Dbg::Log("Restore connection check canceled");
    }
}
