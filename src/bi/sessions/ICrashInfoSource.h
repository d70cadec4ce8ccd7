#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace Bi
{
// What is reported of one crash of an earlier run.
struct CrashRecord
{
    std::string Type;
    int64_t Date = 0;
    std::string Source;
    std::string Message;
    std::string StackTrace;
    bool Background = false;
    // The game was started anew because it had stopped answering.
    bool WasRelaunchedDueToAnr = false;
};

struct LastCrashesInfo
{
    std::vector<CrashRecord> LastCrashes;
    std::string CrashesId;

    bool HasCrashes() const { return !LastCrashes.empty(); }
};

// Whoever knows of crashes. The client takes one from the container; without any there are no crashes.
class ICrashInfoSource
{
public:
    virtual ~ICrashInfoSource() = default;
    virtual LastCrashesInfo GetLastCrashes() = 0;
    virtual void MarkCrashesReported() = 0;
};
}
