#pragma once

#include "base/events/Event.h"
#include "base/json/Json.h"
#include "cloud/CloudError.h"
#include "services/cloud/CloudBackend.h"

class Clocks;
class CloudDoor;
class CloudSession;

// Sends the requests of all clients through the door, and knows from the answers whether the cloud is there and what
// its clock says.
class CloudConnection : public Object, public ICloudBackend
{
public:
    CloudConnection(CloudDoor& door, CloudSession& session, Clocks& clocks)
        : _door(door),
          _session(session),
          _clocks(clocks)
    {
    }

    Task<int> CheckAndFixDependencies() override;
    Task<std::string> RequestAnalyticsId() override;
    // There is nobody to send reports of crashes to; tests ask for the switch.
    void SetCrashCollectionEnabled(bool isEnabled) override { _collectsCrashes = isEnabled; }
    bool IsCrashCollectionEnabled() const { return _collectsCrashes; }
    bool HasOtherPlayers() const override { return !Address().empty(); }
    std::string Address() const override;
    DateTime ServerNow() const override;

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
    int64_t ServerTimeOffsetMilliseconds() const { return _offset; }
    // One of the two has changed.
    Event<> StateChanged;

private:
    int64_t DeviceMilliseconds() const;
    void SetConnected(bool isConnected);
    void ReadClock(const Json& answer, int64_t sentAt);
    Task<> AskForClock();

    CloudDoor& _door;
    CloudSession& _session;
    Clocks& _clocks;
    bool _collectsCrashes = false;
    bool _isConnected = false;
    int64_t _offset = 0;
};
