#pragma once

#include <filesystem>
#include <functional>
#include <string>

// Receives the record of a hang, on the watchdog's thread.
using AnrCallback = std::function<void(const std::string& jsonRecord)>;

// What watches the process. Each handler appends its records to the file that it is given.
class INativeCrashHandlers
{
public:
    virtual ~INativeCrashHandlers() = default;

    // Writes a record at once if the last run ended unexpectedly.
    virtual void InstallExitInfo(const std::filesystem::path& file) = 0;
    virtual void InstallUncaughtCrash(const std::filesystem::path& file) = 0;
    virtual void InstallAnrWatchdog(
        const std::filesystem::path& file, int timeoutMs, AnrCallback onDetected, bool relaunchOnDetect) = 0;
    // Call this before an orderly end, so that it is not recorded as a crash. There are no callbacks afterwards.
    virtual void MarkExpectedQuit() = 0;

    virtual void ForceCrash() = 0;
    virtual void ForceAnr(int durationMs) = 0;
    virtual void ForceSignaledKill(int delayMs) = 0;
};
