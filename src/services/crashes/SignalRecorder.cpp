#include "services/crashes/SignalRecorder.h"

#include "base/json/Json.h"

#include <algorithm>
#include <atomic>
#include <climits>
#include <csignal>
#include <cstdlib>
#include <cstring>
#include <execinfo.h>
#include <fcntl.h>
#include <link.h>
#include <span>
#include <unistd.h>

// A signal handler may neither allocate memory nor take a lock, so everything that it uses is prepared in advance.
namespace
{
struct FatalSignal
{
    int Number;
    const char* Name;
};

constexpr FatalSignal FatalSignals[] = {
    {SIGSEGV, "SIGSEGV"}, {SIGBUS, "SIGBUS"}, {SIGFPE, "SIGFPE"}, {SIGILL, "SIGILL"}, {SIGABRT, "SIGABRT"}};

struct LoadedModule
{
    uintptr_t Base;
    uintptr_t Begin;
    uintptr_t End;
    // The file name, escaped for JSON.
    char Name[256];
};

struct
{
    char RecordsFile[PATH_MAX];
    char RunningFile[PATH_MAX];
    LoadedModule Modules[256];
    std::atomic<size_t> ModuleCount;
    std::atomic<bool> IsBackground;
    std::atomic<bool> IsDying;
    char Line[24 * 1024];
    size_t Length;
    // A stack for the handler, because that of the thread may have overflowed.
    char Stack[128 * 1024];
} HandlerData;

void AppendToRecord(const char* text)
{
    while (*text && HandlerData.Length < sizeof HandlerData.Line)
        HandlerData.Line[HandlerData.Length++] = *text++;
}

void AppendNumberToRecord(uint64_t number, unsigned base)
{
    char digits[24] = {};
    char* first = digits + sizeof digits - 1;
    do
        *--first = "0123456789abcdef"[number % base];
    while (number /= base);
    AppendToRecord(first);
}

const LoadedModule* FindLoadedModule(uintptr_t address)
{
    for (size_t i = 0; i < HandlerData.ModuleCount; ++i)
        if (address >= HandlerData.Modules[i].Begin && address < HandlerData.Modules[i].End)
            return &HandlerData.Modules[i];
    return nullptr;
}

// Writes "module+0x1a2b" for each call, as addr2line expects it.
void AppendStackToRecord()
{
    void* calls[64];
    const int count = backtrace(calls, int(std::size(calls)));
    for (int i = 0; i < count; ++i)
    {
        const auto address = reinterpret_cast<uintptr_t>(calls[i]);
        const LoadedModule* module = FindLoadedModule(address);
        AppendToRecord(i > 0 ? "\\n" : "");
        AppendToRecord(module ? module->Name : "?");
        AppendToRecord("+0x");
        AppendNumberToRecord(address - (module ? module->Base : 0), 16);
    }
}

void OnFatalSignal(int number)
{
    // If several threads crash, only the first one writes a record, and ends the process.
    while (HandlerData.IsDying.exchange(true))
        pause();
    const char* name = std::ranges::find(FatalSignals, number, &FatalSignal::Number)->Name;
    timespec now{};
    clock_gettime(CLOCK_REALTIME, &now);
    AppendToRecord(R"({"type":"crash","source":"signal_handler","message":")");
    AppendToRecord(name);
    AppendToRecord(R"(","signal":")");
    AppendToRecord(name);
    AppendToRecord(R"(","date":)");
    AppendNumberToRecord(uint64_t(now.tv_sec) * 1000 + uint64_t(now.tv_nsec) / 1'000'000, 10);
    AppendToRecord(HandlerData.IsBackground ? R"(,"background":true)" : R"(,"background":false)");
    AppendToRecord(R"(,"stack_trace":")");
    AppendStackToRecord();
    AppendToRecord("\"}\n");
    const int file = open(HandlerData.RecordsFile, O_WRONLY | O_CREAT | O_APPEND | O_CLOEXEC, 0600);
    if (file >= 0 && write(file, HandlerData.Line, HandlerData.Length) == ssize_t(HandlerData.Length))
        unlink(HandlerData.RunningFile);
    signal(number, SIG_DFL);
    raise(number);
}

int AddLoadedModule(dl_phdr_info* info, size_t, void*)
{
    LoadedModule module{.Base = info->dlpi_addr, .Begin = UINTPTR_MAX};
    for (const auto& part : std::span(info->dlpi_phdr, info->dlpi_phnum))
        if (part.p_type == PT_LOAD)
        {
            module.Begin = std::min<uintptr_t>(module.Begin, module.Base + part.p_vaddr);
            module.End = std::max<uintptr_t>(module.End, module.Base + part.p_vaddr + part.p_memsz);
        }
    if (FindLoadedModule(module.Begin) || HandlerData.ModuleCount == std::size(HandlerData.Modules))
        return 0;
    // Without its folder, which may hold the player's name.
    const std::filesystem::path path = *info->dlpi_name ? info->dlpi_name : program_invocation_short_name;
    const std::string quoted = Json(path.filename().string()).Write();
    quoted.substr(1, quoted.size() - 2).copy(module.Name, sizeof module.Name - 1);
    HandlerData.Modules[HandlerData.ModuleCount] = module;
    ++HandlerData.ModuleCount;
    return 0;
}
}

void SignalRecorder::Install(const std::filesystem::path& records, const std::filesystem::path& runningFile)
{
    // Leaves crashes to the sanitizer, which reports more about them.
    if (__has_feature(address_sanitizer))
        return;
    std::strncpy(HandlerData.RecordsFile, records.c_str(), PATH_MAX - 1);
    std::strncpy(HandlerData.RunningFile, runningFile.c_str(), PATH_MAX - 1);
    // X11 ends the process when the display closes first, as at a logout. That is no crash.
    std::atexit([] { unlink(HandlerData.RunningFile); });
    // The first call of backtrace loads a library, which a signal handler may not do.
    void* call = nullptr;
    backtrace(&call, 1);
    UpdateModuleList();

    const stack_t stack{.ss_sp = HandlerData.Stack, .ss_size = sizeof HandlerData.Stack};
    sigaltstack(&stack, nullptr);
    struct sigaction action = {};
    action.sa_handler = OnFatalSignal;
    action.sa_flags = SA_ONSTACK;
    // Blocks all signals inside the handler, so that another fault there ends the process at once.
    sigfillset(&action.sa_mask);
    for (const FatalSignal& fatal : FatalSignals)
        sigaction(fatal.Number, &action, nullptr);
}

void SignalRecorder::UpdateModuleList()
{
    dl_iterate_phdr(AddLoadedModule, nullptr);
}

void SignalRecorder::SetBackground(bool isBackground)
{
    HandlerData.IsBackground = isBackground;
}
