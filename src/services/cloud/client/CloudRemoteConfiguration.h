#pragma once

#include "base/enums/Enum.h"
#include "base/tasks/Task.h"
#include "engine/frame/Clocks.h"
#include "services/cloud/client/CloudDocuments.h"
#include "services/cloud/RemoteValue.h"

#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

class CloudConnection;
class CloudListeners;

ENUM(FetchStatus, Success = 0, Failure = 1, Pending = 2)
ENUM(FetchFailure, Invalid = 0, Throttled = 1, Error = 2)

// How the last fetch ended. Times are ticks in UTC.
struct FetchInfo
{
    FetchStatus Status = FetchStatus::Pending;
    FetchFailure Reason = FetchFailure::Invalid;
    int64_t FetchTime = 0;
    int64_t ThrottledUntil = 0;
};

ENUM(
    RemoteUpdateError, Unimplemented = -1, None = 0, ConfigUpdateStreamError = 1, ConfigUpdateMessageInvalid = 2,
    ConfigUpdateNotFetched = 3, ConfigUpdateUnavailable = 4)

// The keys whose values have changed while the game runs, or why the cloud can no longer tell.
struct RemoteUpdate
{
    std::vector<std::string> Keys;
    RemoteUpdateError Error = RemoteUpdateError::None;
};

// Settings that can be changed without a new version of the game: one document of the cloud, which anybody may read.
class CloudRemoteConfiguration : public Object
{
public:
    CloudRemoteConfiguration(CloudConnection& connection, CloudListeners& listeners, Clocks& clocks);

    // The values of keys that the cloud does not define.
    Task<> SetDefaults(std::map<std::string, RemoteValue> values);
    // Asks the cloud, unless its last answer is younger than this. Throws an error if that fails.
    Task<> Fetch(double cacheSeconds);
    // Makes the fetched values take effect. Returns false if nothing has changed.
    Task<bool> Activate();
    FetchInfo LastFetch() const { return _lastFetch; }

    // These return the value as text, number or flag. They throw an error if the key is unknown or its text cannot be
    // converted.
    std::string GetText(std::string_view key) const;
    int64_t GetInt64(std::string_view key) const;
    double GetDouble(std::string_view key) const;
    bool GetBool(std::string_view key) const;
    // Returns the value in the same type as "example".
    RemoteValue GetAsTypeOf(std::string_view key, const RemoteValue& example) const;

    void SetUpdateListener(std::function<void(RemoteUpdate)> listener) { _listener = std::move(listener); }

private:
    using Values = std::map<std::string, std::string, std::less<>>;

    static Values ValuesOf(const StoredDocument& document);
    void ListenForUpdates();
    void OnDocument(const StoredDocument& document);

    CloudConnection& _connection;
    CloudListeners& _listeners;
    Clocks& _clocks;
    Values _defaults;
    Values _fetched;
    Values _active;
    FetchInfo _lastFetch;
    std::function<void(RemoteUpdate)> _listener;
    ListenerHandle _updates;
};
