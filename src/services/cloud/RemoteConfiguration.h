#pragma once

#include "base/enums/Enum.h"
#include "base/tasks/Task.h"
#include "services/cloud/RemoteValue.h"

#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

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

// Settings that can be changed without a new version of the game.
class IRemoteConfiguration
{
public:
    virtual ~IRemoteConfiguration() = default;

    // What a key reads as while the cloud says nothing about it.
    virtual Task<> SetDefaults(std::map<std::string, RemoteValue> values) = 0;
    // Asks the cloud, unless the last answer is younger than these seconds. A failure ends the task with an error.
    virtual Task<> Fetch(double cacheSeconds) = 0;
    // What was fetched counts from now on; false when nothing is new.
    virtual Task<bool> Activate() = 0;
    virtual FetchInfo LastFetch() const = 0;

    // The value in another form. An unknown key and a text that does not have the form are errors.
    virtual std::string GetText(std::string_view key) const = 0;
    virtual int64_t GetInt64(std::string_view key) const = 0;
    virtual double GetDouble(std::string_view key) const = 0;
    virtual bool GetBool(std::string_view key) const = 0;

    // The listener may be called from any thread.
    virtual void SetUpdateListener(std::function<void(RemoteUpdate)> listener) = 0;
};
