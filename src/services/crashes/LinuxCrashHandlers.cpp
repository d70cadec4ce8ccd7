#include "services/crashes/LinuxCrashHandlers.h"

#include "base/files/UserFolders.h"
#include "base/files/WholeFile.h"
#include "services/crashes/CrashReadResult.h"
#include "services/crashes/CrashRecordFile.h"
#include "services/crashes/SignalRecorder.h"

#include <csignal>
#include <fstream>
#include <sys/stat.h>
#include <unistd.h>

namespace
{
constexpr std::chrono::milliseconds WatchdogTick{100};
// This environment variable is set for a process that has replaced a hanging one.
constexpr const char* RelaunchVariable = "TESSARINE_RELAUNCHED";
constexpr const char* RunningInBackground = "running in the background";

// Holds back SIGTERM, Ctrl+C and the end of the terminal until there is a window that can end the game properly.
void SetQuitSignalsBlocked(bool areBlocked)
{
    sigset_t signals;
    sigemptyset(&signals);
    for (const int signal : {SIGTERM, SIGINT, SIGHUP})
        sigaddset(&signals, signal);
    pthread_sigmask(areBlocked ? SIG_BLOCK : SIG_UNBLOCK, &signals, nullptr);
}

// Makes the game end when its terminal is closed. The window handles SIGTERM, but not SIGHUP. Under nohup, the game
// keeps running.
void InstallTerminalHandlers()
{
    if (signal(SIGHUP, [](int) { kill(getpid(), SIGTERM); }) == SIG_IGN)
        signal(SIGHUP, SIG_IGN);
    // The reader of the game's output, as in "./play | tee log", may end before the game. Not SIG_IGN, because programs
    // that the game starts would inherit that.
    signal(SIGPIPE, [](int) {});
}
}

void LinuxCrashHandlers::InstallExitInfo(const std::filesystem::path& file)
{
    SetQuitSignalsBlocked(true);
    _runningFile = file.parent_path() / "running";
    struct stat last = {};
    if (stat(_runningFile.c_str(), &last) == 0)
    {
        // The date is that of the file's last change, the last sign of life.
        Json record = NewCrashRecord(
            "exit", "exit_info", "The game was killed, or the machine stopped", last.st_mtime * int64_t(1000));
        record.Set(CrashDataValues::Background, ReadWholeFile(_runningFile) == RunningInBackground);
        AppendCrashRecord(file, record);
    }
    WriteRunningState();
}

void LinuxCrashHandlers::WriteRunningState() const
{
    if (!_runningFile.empty())
        std::ofstream(_runningFile) << (_isBackground ? RunningInBackground : "running");
}

void LinuxCrashHandlers::InstallUncaughtCrash(const std::filesystem::path& file)
{
    SignalRecorder::Install(file, _runningFile);
}

void LinuxCrashHandlers::OnFrame()
{
    if (_frames++ > 0)
        return;
    SignalRecorder::UpdateModuleList();
    InstallTerminalHandlers();
    SetQuitSignalsBlocked(false);
}

void LinuxCrashHandlers::SetBackground(bool isBackground)
{
    _isBackground = isBackground;
    SignalRecorder::SetBackground(isBackground);
    WriteRunningState();
}

void LinuxCrashHandlers::InstallAnrWatchdog(
    const std::filesystem::path& file, int timeoutMs, AnrCallback onDetected, bool relaunchOnDetect)
{
    _isRelaunched = !EnvironmentValue(RelaunchVariable).empty();
    const auto onHang = [=, this]
    {
        onDetected(RecordHang(file, timeoutMs, relaunchOnDetect));
        if (relaunchOnDetect && !_isRelaunched)
            Relaunch();
    };
    _watchdog = std::thread([=, this] { Watch(onHang, timeoutMs); });
}

// Counts its own ticks instead of reading a clock, because sleep, Ctrl+Z and a debugger stop this thread as well. They
// must not look like a hang.
void LinuxCrashHandlers::Watch(const std::function<void()>& onHang, int timeoutMs)
{
    uint64_t seen = 0;
    int64_t silentMs = 0;
    bool isRecorded = false;
    std::unique_lock lock(_mutex);
    while (!_stopping.wait_for(lock, WatchdogTick, [this] { return _isStopped; }))
    {
        if (_frames != seen || seen == 0 || _isBackground)
        {
            seen = _frames;
            silentMs = 0;
            if (std::exchange(isRecorded, false))
                WriteRunningState();
        }
        else if ((silentMs += WatchdogTick.count()) >= timeoutMs && !std::exchange(isRecorded, true))
            onHang();
    }
}

std::string LinuxCrashHandlers::RecordHang(const std::filesystem::path& file, int timeoutMs, bool wantsRelaunch) const
{
    using namespace std::chrono;
    const int64_t now = duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
    Json record = NewCrashRecord("anr", CrashReadResult::AnrWatchdogSourceKey, "The game stopped answering", now);
    record.Set(CrashDataValues::Duration, timeoutMs);
    record.Set(CrashDataValues::RelaunchRequested, wantsRelaunch);
    record.Set(CrashDataValues::RelaunchPerformed, wantsRelaunch && !_isRelaunched);
    if (wantsRelaunch && _isRelaunched)
        record.Set(CrashDataValues::RestartSkippedReason, "this run is a relaunch itself");
    AppendCrashRecord(file, record);
    // If the game does not recover, this record is enough. The next start must not report another end.
    unlink(_runningFile.c_str());
    return record.Write();
}

// Replaces this process, because a second one would find the player's folder locked.
void LinuxCrashHandlers::Relaunch() const
{
    std::vector<char*> arguments;
    for (const std::string& argument : _arguments)
        arguments.push_back(const_cast<char*>(argument.c_str()));
    arguments.push_back(nullptr);
    std::string mark = std::string(RelaunchVariable) + "=1";
    std::vector<char*> environment{mark.data()};
    for (char** entry = environ; *entry; ++entry)
        environment.push_back(*entry);
    environment.push_back(nullptr);
    std::error_code ignored;
    execve(std::filesystem::read_symlink("/proc/self/exe", ignored).c_str(), arguments.data(), environment.data());
}

void LinuxCrashHandlers::StopWatchdog()
{
    {
        const std::lock_guard lock(_mutex);
        _isStopped = true;
    }
    _stopping.notify_all();
    if (_watchdog.joinable())
        _watchdog.join();
}

void LinuxCrashHandlers::MarkExpectedQuit()
{
    StopWatchdog();
    unlink(_runningFile.c_str());
}

void LinuxCrashHandlers::ForceCrash()
{
    raise(SIGSEGV);
}

void LinuxCrashHandlers::ForceAnr(int durationMs)
{
    std::this_thread::sleep_for(std::chrono::milliseconds(durationMs));
}

void LinuxCrashHandlers::ForceSignaledKill(int delayMs)
{
    std::thread(
        [delayMs]
        {
            std::this_thread::sleep_for(std::chrono::milliseconds(delayMs));
            kill(getpid(), SIGKILL);
        })
        .detach();
}
