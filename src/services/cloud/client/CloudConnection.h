#pragma once

#include "base/dates/DateTime.h"
#include "base/events/Event.h"
#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "cloud/CloudError.h"

#include <optional>
#include <string>

class Clocks;
class CloudTransport;
class CloudSession;

// The connection to the cloud that all clients share. It sends their requests through the transport, and learns from
// the answers whether the cloud can be reached and what its clock says. Every request gets one answer, in a later
// frame.
class CloudConnection : public Object
{
public:
    CloudConnection(CloudTransport& transport, CloudSession& session, Clocks& clocks)
        : _transport(transport),
          _session(session),
          _clocks(clocks)
    {
    }

    // Returns 0 if the cloud can be used. Any other status stays the same for this run. Needs no network.
    Task<int> CheckAndFixDependencies();
    // The id of this installation in the cloud's analytics.
    Task<std::string> RequestAnalyticsId();
    // Only stored, without effect: crashes are reported in another way.
    void SetCrashCollectionEnabled(bool isEnabled) { _collectsCrashes = isEnabled; }
    bool IsCrashCollectionEnabled() const { return _collectsCrashes; }
    // Whether the game uses a server. This never changes during a run.
    bool HasOtherPlayers() const { return !Address().empty(); }
    // The server's address without its key. Empty for the cloud inside the game.
    std::string Address() const;
    // The server's time in UTC. It does not change when the device's clock is set. Without a server, returns the time
    // of the device.
    DateTime ServerNow() const;

    static constexpr double AnswerTimeoutSeconds = 10;
    // Sends a request for the user of the token, which may be empty. Throws a CloudError if the cloud refuses, but not
    // after a conflict: its answer contains "error".
    Task<Json> Post(
        std::string operation, Json body, std::string token, double timeLimit = AnswerTimeoutSeconds,
        CancelToken cancel = {});
    // Sends a request for the current user. If there were too many requests, the error is Unavailable.
    Task<Json> PostAsCurrentUser(
        std::string operation, Json body, double timeLimit = AnswerTimeoutSeconds, CancelToken cancel = {});
    // Waits 1, 2, 4 … 30 seconds, depending on the number of failures in a row. Ends early when the network or the
    // cloud is back.
    Task<> PauseAfter(int failures, CancelToken cancel = {});

    // Whether the cloud has answered the last request.
    bool IsConnected() const { return _isConnected; }
    // How far the device's clock is behind the server's.
    int64_t ServerTimeOffsetMilliseconds() const;
    // Raised when one of these two values has changed.
    Event<> StateChanged;

private:
    int64_t DeviceMilliseconds() const;
    int64_t MillisecondsSinceStart() const;
    void SetConnected(bool isConnected);
    void UpdateServerTime(const Json& answer, int64_t sentAt);
    Task<> RequestServerTime();

    CloudTransport& _transport;
    CloudSession& _session;
    Clocks& _clocks;
    bool _collectsCrashes = false;
    bool _isConnected = false;
    // The server's time at the start of this run, in milliseconds.
    std::optional<int64_t> _serverTimeAtStart;
    // The time offset for which StateChanged was last raised.
    int64_t _offset = 0;
};
