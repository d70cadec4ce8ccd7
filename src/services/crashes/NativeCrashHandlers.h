#pragma once

#include <filesystem>
#include <functional>
#include <string>

// Gets the record of a hang, on a thread of the watchdog.
using AnrCallback = std::function<void(const std::string& jsonRecord)>;

// What watches the process. Each handler appends its records to the file that it is given.
class INativeCrashHandlers
{
public:
    virtual ~INativeCrashHandlers() = default;

    // Writes at once what it knows of the end of the last run.
    virtual void InstallExitInfo(const std::filesystem::path& file) = 0;
    virtual void InstallUncaughtCrash(const std::filesystem::path& file) = 0;
    virtual void InstallAnrWatchdog(
        const std::filesystem::path& file, int timeoutMs, AnrCallback onDetected, bool relaunchOnDetect) = 0;
    // The coming end is no crash. No callback comes afterwards.
    virtual void MarkExpectedQuit() = 0;

    virtual void ForceCrash() = 0;
    virtual void ForceAnr(int durationMs) = 0;
    virtual void ForceSignaledKill(int delayMs) = 0;
};
