#pragma once

#include "base/collections/OrderedMap.h"

#include <cstdint>
#include <string>
#include <vector>

// The members of a record that the game interprets. All others are passed on as texts.
namespace CrashDataValues
{
constexpr const char* Type = "type";
constexpr const char* Source = "source";
constexpr const char* Message = "message";
constexpr const char* Description = "description";
constexpr const char* Date = "date";
constexpr const char* Background = "background";
constexpr const char* StackTrace = "stack_trace";
constexpr const char* RelaunchPerformed = "relaunch_performed";
constexpr const char* DeliveryAttempt = "delivery_attempt";
// Only in records of hangs. The game writes these members but never reads them.
constexpr const char* Duration = "duration";
constexpr const char* RelaunchRequested = "relaunch_requested";
constexpr const char* RestartSkippedReason = "restart_skipped_reason";
}

// One crash, hang or sudden end of an earlier run.
struct CrashReadResult
{
    using Values = OrderedMap<std::string, std::string>;

    static constexpr const char* AnrWatchdogSourceKey = "anr_watchdog";
    static CrashReadResult Empty() { return {}; }

    // In lower case.
    std::string Type;
    std::string Source;
    std::string Message;
    // Milliseconds since 1970.
    int64_t Date = 0;
    // All members that have no field here.
    Values RawValue;
    bool Background = false;
    std::string StackTrace;

    bool IsEmpty() const;
    bool WasRelaunchedDueToAnr() const;
    std::string ToString() const;
};

struct LastCrashesInfo
{
    std::vector<CrashReadResult> LastCrashes;
    bool WasRelaunchedDueToAnr = false;
    bool WasInBackground = false;
    bool HasCrashes = false;
    std::string CrashesId;
};
