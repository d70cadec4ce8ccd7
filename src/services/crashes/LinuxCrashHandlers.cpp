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
// Set for a process that has replaced a hanging one.
constexpr const char* RelaunchVariable = "TESSARINE_RELAUNCHED";
constexpr const char* RunningInBackground = "running in the background";

// Until there is a window that turns them into an orderly end, SIGTERM, Ctrl+C and the terminal's end wait.
void HoldEndSignals(bool areHeld)
{
    sigset_t signals;
    sigemptyset(&signals);
    for (const int signal : {SIGTERM, SIGINT, SIGHUP})
        sigaddset(&signals, signal);
    pthread_sigmask(areHeld ? SIG_BLOCK : SIG_UNBLOCK, &signals, nullptr);
}

// The window answers SIGTERM, but not a terminal that is closed. Under nohup the game plays on.
void EndWithTerminal()
{
    if (signal(SIGHUP, [](int) { kill(getpid(), SIGTERM); }) == SIG_IGN)
        signal(SIGHUP, SIG_IGN);
    // Whoever has read along, as in "./play | tee log", may go first. What the game starts would inherit SIG_IGN, but
    // not this.
    signal(SIGPIPE, [](int) {});
}
}

void LinuxCrashHandlers::InstallExitInfo(const std::filesystem::path& file)
{
    HoldEndSignals(true);
    _runningFile = file.parent_path() / "running";
    struct stat last = {};
    if (stat(_runningFile.c_str(), &last) == 0)
    {
        // The date is the last sign of life.
        Json record =
            NewCrashRecord("exit", "exit_info", "The game ended without a word", last.st_mtime * int64_t(1000));
        record.Set(CrashDataValues::Background, ReadWholeFile(_runningFile) == RunningInBackground);
        AppendCrashRecord(file, record);
    }
    SayRunning();
}

void LinuxCrashHandlers::SayRunning() const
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
    SignalRecorder::NoteModules();
    EndWithTerminal();
    HoldEndSignals(false);
}

void LinuxCrashHandlers::SetBackground(bool isBackground)
{
    _isBackground = isBackground;
    SignalRecorder::SetBackground(isBackground);
    SayRunning();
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

// It counts its own ticks instead of reading a clock: sleep, Ctrl+Z and a debugger stop this thread, too.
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
                SayRunning();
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
    // If the hang is the end, it has been told.
    unlink(_runningFile.c_str());
    return record.Write();
}

// In place of this process: one beside it would find the player's folder taken.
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
