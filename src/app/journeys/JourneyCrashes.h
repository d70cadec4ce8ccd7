#pragma once

#include "app/journeys/JourneyWorldPart.h"
#include "base/files/TemporaryFolder.h"
#include "services/crashes/CrashHandler.h"

// Crash handlers that only write records, because the process of a journey must not die. The function "kill" leaves no
// record.
class JourneyCrashes : public JourneyWorldPart, public Object, public INativeCrashHandlers
{
public:
    void BeforeStart(App& app) override;
    void AddJourneyFunctions(JourneyFunctions& functions) override;

    void InstallExitInfo(const std::filesystem::path& file) override { _exitsFile = file; }
    void InstallUncaughtCrash(const std::filesystem::path& file) override { _crashesFile = file; }
    void InstallAnrWatchdog(const std::filesystem::path& file, int, AnrCallback, bool) override { _hangsFile = file; }
    void MarkExpectedQuit() override {}

    void ForceCrash() override;
    void ForceAnr(int durationMs) override;
    void ForceSignaledKill(int delayMs) override;

private:
    int64_t Now() const;

    Ref<App> _app;
    std::filesystem::path _exitsFile;
    std::filesystem::path _crashesFile;
    std::filesystem::path _hangsFile;
    // Only used when the game was started without a JourneyPlayer.
    std::optional<TemporaryFolder> _ownFolder;
    std::vector<CrashReadResult> _offered;
    std::optional<CrashHandler> _handler;
};
