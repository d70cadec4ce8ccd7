#include "services/crashes/SignalRecorder.h"

#include "base/json/Json.h"

#include <algorithm>
#include <atomic>
#include <climits>
#include <csignal>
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
} LastWords;

void SayLast(const char* text)
{
    while (*text && LastWords.Length < sizeof LastWords.Line)
        LastWords.Line[LastWords.Length++] = *text++;
}

void SayLastNumber(uint64_t number, unsigned base)
{
    char digits[24] = {};
    char* first = digits + sizeof digits - 1;
    do
        *--first = "0123456789abcdef"[number % base];
    while (number /= base);
    SayLast(first);
}

const LoadedModule* FindLoadedModule(uintptr_t address)
{
    for (size_t i = 0; i < LastWords.ModuleCount; ++i)
        if (address >= LastWords.Modules[i].Begin && address < LastWords.Modules[i].End)
            return &LastWords.Modules[i];
    return nullptr;
}

// Writes "module+0x1a2b" for each call, as addr2line expects it.
void SayLastStack()
{
    void* calls[64];
    const int count = backtrace(calls, int(std::size(calls)));
    for (int i = 0; i < count; ++i)
    {
        const auto address = reinterpret_cast<uintptr_t>(calls[i]);
        const LoadedModule* module = FindLoadedModule(address);
        SayLast(i > 0 ? "\\n" : "");
        SayLast(module ? module->Name : "?");
        SayLast("+0x");
        SayLastNumber(address - (module ? module->Base : 0), 16);
    }
}

void OnFatalSignal(int number)
{
    // If several threads crash, only the first one writes a record, and ends the process.
    while (LastWords.IsDying.exchange(true))
        pause();
    const char* name = std::ranges::find(FatalSignals, number, &FatalSignal::Number)->Name;
    timespec now{};
    clock_gettime(CLOCK_REALTIME, &now);
    SayLast(R"({"type":"crash","source":"signal_handler","message":")");
    SayLast(name);
    SayLast(R"(","signal":")");
    SayLast(name);
    SayLast(R"(","date":)");
    SayLastNumber(uint64_t(now.tv_sec) * 1000 + uint64_t(now.tv_nsec) / 1'000'000, 10);
    SayLast(LastWords.IsBackground ? R"(,"background":true)" : R"(,"background":false)");
    SayLast(R"(,"stack_trace":")");
    SayLastStack();
    SayLast("\"}\n");
    const int file = open(LastWords.RecordsFile, O_WRONLY | O_CREAT | O_APPEND | O_CLOEXEC, 0600);
    if (file >= 0 && write(file, LastWords.Line, LastWords.Length) == ssize_t(LastWords.Length))
        unlink(LastWords.RunningFile);
    signal(number, SIG_DFL);
    raise(number);
}

int NoteLoadedModule(dl_phdr_info* info, size_t, void*)
{
    LoadedModule module{.Base = info->dlpi_addr, .Begin = UINTPTR_MAX};
    for (const auto& part : std::span(info->dlpi_phdr, info->dlpi_phnum))
        if (part.p_type == PT_LOAD)
        {
            module.Begin = std::min<uintptr_t>(module.Begin, module.Base + part.p_vaddr);
            module.End = std::max<uintptr_t>(module.End, module.Base + part.p_vaddr + part.p_memsz);
        }
    if (FindLoadedModule(module.Begin) || LastWords.ModuleCount == std::size(LastWords.Modules))
        return 0;
    // Without its folder, which may hold the player's name.
    const std::filesystem::path path = *info->dlpi_name ? info->dlpi_name : program_invocation_short_name;
    const std::string quoted = Json(path.filename().string()).Write();
    quoted.substr(1, quoted.size() - 2).copy(module.Name, sizeof module.Name - 1);
    LastWords.Modules[LastWords.ModuleCount] = module;
    ++LastWords.ModuleCount;
    return 0;
}
}

void SignalRecorder::Install(const std::filesystem::path& records, const std::filesystem::path& runningFile)
{
    // Leaves crashes to the sanitizer, which reports more about them.
    if (__has_feature(address_sanitizer))
        return;
    std::strncpy(LastWords.RecordsFile, records.c_str(), PATH_MAX - 1);
    std::strncpy(LastWords.RunningFile, runningFile.c_str(), PATH_MAX - 1);
    // The first call of backtrace loads a library, which a signal handler may not do.
    void* call = nullptr;
    backtrace(&call, 1);
    NoteModules();

    const stack_t stack{.ss_sp = LastWords.Stack, .ss_size = sizeof LastWords.Stack};
    sigaltstack(&stack, nullptr);
    struct sigaction action = {};
    action.sa_handler = OnFatalSignal;
    action.sa_flags = SA_ONSTACK;
    // Blocks all signals inside the handler, so that another fault there ends the process at once.
    sigfillset(&action.sa_mask);
    for (const FatalSignal& fatal : FatalSignals)
        sigaction(fatal.Number, &action, nullptr);
}

void SignalRecorder::NoteModules()
{
    dl_iterate_phdr(NoteLoadedModule, nullptr);
}

void SignalRecorder::SetBackground(bool isBackground)
{
    LastWords.IsBackground = isBackground;
}
