#pragma once

#include "base/objects/Object.h"
#include "services/crashes/NativeCrashHandlers.h"

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <thread>
#include <vector>

// Watches this process: a file says that it runs, a handler records fatal signals, a thread notices hangs.
class LinuxCrashHandlers : public Object, public INativeCrashHandlers
{
public:
    // The game restarts with these arguments after a hang. The first one is the program's name.
    explicit LinuxCrashHandlers(std::vector<std::string> arguments) : _arguments(std::move(arguments)) {}
    ~LinuxCrashHandlers() override { StopWatchdog(); }

    // The game loop calls these for each frame, and when the game is paused or continues. The watchdog starts with the
    // first frame.
    void OnFrame();
    void SetBackground(bool isBackground);

    void InstallExitInfo(const std::filesystem::path& file) override;
    void InstallUncaughtCrash(const std::filesystem::path& file) override;
    void InstallAnrWatchdog(
        const std::filesystem::path& file, int timeoutMs, AnrCallback onDetected, bool relaunchOnDetect) override;
    void MarkExpectedQuit() override;

    void ForceCrash() override;
    void ForceAnr(int durationMs) override;
    void ForceSignaledKill(int delayMs) override;

private:
    void WriteRunningState() const;
    void Watch(const std::function<void()>& onHang, int timeoutMs);
    std::string RecordHang(const std::filesystem::path& file, int timeoutMs, bool wantsRelaunch) const;
    void Relaunch() const;
    void StopWatchdog();

    const std::vector<std::string> _arguments;
    std::filesystem::path _runningFile;
    bool _isRelaunched = false;
    std::atomic<uint64_t> _frames = 0;
    std::atomic<bool> _isBackground = false;

    std::thread _watchdog;
    std::mutex _mutex;
    std::condition_variable _stopping;
    bool _isStopped = false;
};
