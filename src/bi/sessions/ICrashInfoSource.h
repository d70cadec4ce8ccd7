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
    // True if the game was restarted because it had stopped responding.
    bool WasRelaunchedDueToAnr = false;
};

struct LastCrashesInfo
{
    std::vector<CrashRecord> LastCrashes;
    std::string CrashesId;

    bool HasCrashes() const { return !LastCrashes.empty(); }
};

// Knows about crashes of earlier runs. The client takes it from the container; without one no crashes are reported.
class ICrashInfoSource
{
public:
    virtual ~ICrashInfoSource() = default;
    virtual LastCrashesInfo GetLastCrashes() = 0;
    virtual void MarkCrashesReported() = 0;
};
}
