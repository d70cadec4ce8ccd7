#pragma once

#include "base/dates/DateTime.h"
#include "base/events/Event.h"
#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "cloud/CloudError.h"

#include <optional>
#include <string>

class Clocks;
class CloudDoor;
class CloudSession;

// The cloud as a whole. It sends the requests of all clients through the door, and knows from the answers whether the
// cloud is there and what its clock says. Every request gets one answer, in a later frame.
class CloudConnection : public Object
{
public:
    CloudConnection(CloudDoor& door, CloudSession& session, Clocks& clocks)
        : _door(door),
          _session(session),
          _clocks(clocks)
    {
    }

    // 0 when everything that the cloud needs is there. Another status is final for this run. It needs no network.
    Task<int> CheckAndFixDependencies();
    // Names this installation in the cloud's analytics.
    Task<std::string> RequestAnalyticsId();
    // There is nobody to send reports of crashes to; tests ask for the switch.
    void SetCrashCollectionEnabled(bool isEnabled) { _collectsCrashes = isEnabled; }
    bool IsCrashCollectionEnabled() const { return _collectsCrashes; }
    // A server is named; fixed for the run.
    bool HasOtherPlayers() const { return !Address().empty(); }
    // Of that server, without its key; empty for the cloud inside the game.
    std::string Address() const;
    // In UTC, counted on from the last answer: the device's clock may be set meanwhile. Without a server it is that
    // clock.
    DateTime ServerNow() const;

    static constexpr double AnswerSeconds = 10;
    // In the name of the token, which may be empty. A refusal is a CloudError; a conflict is an answer with "error".
    Task<Json> Post(
        std::string operation, Json body, std::string token, double timeLimit = AnswerSeconds, CancelToken cancel = {});
    // In the name of the present user. Being refused for too many requests counts as Unavailable.
    Task<Json> Ask(std::string operation, Json body, double timeLimit = AnswerSeconds, CancelToken cancel = {});
    // After so many failures in a row: 1, 2, 4 … 30 seconds. It ends early when the network or the cloud is back.
    Task<> PauseAfter(int failures, CancelToken cancel = {});

    // The last request was answered.
    bool IsConnected() const { return _isConnected; }
    // How far the device's clock is behind.
    int64_t ServerTimeOffsetMilliseconds() const;
    // One of the two has changed.
    Event<> StateChanged;

private:
    int64_t DeviceMilliseconds() const;
    int64_t RunMilliseconds() const;
    void SetConnected(bool isConnected);
    void ReadClock(const Json& answer, int64_t sentAt);
    Task<> AskForClock();

    CloudDoor& _door;
    CloudSession& _session;
    Clocks& _clocks;
    bool _collectsCrashes = false;
    bool _isConnected = false;
    // What the server's clock said when this run began.
    std::optional<int64_t> _serverStart;
    // As it was last announced.
    int64_t _offset = 0;
};
