#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "base/text/Split.h"
#include "services/crashes/CrashHandler.h"
#include "services/crashes/CrashInfoJsonParser.h"
#include "services/crashes/LinuxCrashHandlers.h"

#include <csignal>
#include <dlfcn.h>
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/wait.h>

namespace
{
void WriteToNowhere(LinuxCrashHandlers&)
{
    static int* volatile nowhere = nullptr;
    *nowhere = 1;
}

int UseUpTheStack(int depth)
{
    volatile char ballast[4096] = {};
    return depth < 0 ? 0 : UseUpTheStack(depth + 1) + ballast[0];
}

class RealCrashesTest : public testing::Test
{
protected:
    void SetUp() override
    {
        if (__has_feature(address_sanitizer))
            GTEST_SKIP() << "the sanitizer takes the signals";
    }

    // Milliseconds until the watchdog finds a hang. A busy machine can hold up any process for the shorter time.
    static constexpr int Patient = 20'000;
    static constexpr int Impatient = 300;

    // Starts a process that shows a frame, calls this function, and then ends in order if it still can.
    pid_t Begin(const std::function<void(LinuxCrashHandlers&)>& life, int patience = Patient, bool relaunches = false)
    {
        const pid_t child = fork();
        if (child != 0)
            return child;
        const rlimit noCore{};
        setrlimit(RLIMIT_CORE, &noCore);
        {
            LinuxCrashHandlers native({"tests", "--gtest_list_tests", "--gtest_filter=Nothing"});
            const std::string config = R"({"anr_watchdog":{"enabled":true,"timeout_ms":)" + std::to_string(patience) +
                                       R"(,"relaunch_on_detect":)" + (relaunches ? "true}}" : "false}}");
            const CrashHandler handler(Folder.Path(), native, 29, {.DefaultConfig = config});
            native.OnFrame();
            life(native);
        }
        _exit(0);
    }

    std::vector<CrashReadResult> NextStart(pid_t child)
    {
        waitpid(child, &Status, 0);
        // Runs in a separate process, so that this one keeps its signal handlers.
        waitpid(Begin([](auto&) {}), nullptr, 0);
        std::vector<CrashReadResult> records;
        for (const auto& file : std::filesystem::directory_iterator(Folder.Path()))
        {
            for (const auto& record : CrashInfoJsonParser::ParseAll(ReadWholeFile(file).value()))
                records.push_back(record);
            std::filesystem::remove(file);
        }
        return records;
    }

    TemporaryFolder Folder;
    int Status = 0;
};
}

TEST_F(RealCrashesTest, EachGivesOneRecord)
{
    const struct
    {
        void (*Death)(LinuxCrashHandlers&);
        const char* Source;
        int Signal;
        int Patience = Patient;
    } cases[] = {
        {WriteToNowhere, "signal_handler", SIGSEGV},
        {[](auto&) { std::abort(); }, "signal_handler", SIGABRT},
        {[](auto&) { UseUpTheStack(0); }, "signal_handler", SIGSEGV},
        {[](auto&) { raise(SIGKILL); }, "exit_info", SIGKILL},
        {[](auto& native) { native.ForceAnr(1200), raise(SIGKILL); }, "anr_watchdog", SIGKILL, Impatient},
    };
    for (const auto& [death, source, signal, patience] : cases)
    {
        const auto records = NextStart(Begin(death, patience));
        ASSERT_EQ(records.size(), 1u) << source;
        EXPECT_EQ(records[0].Source, source);
        EXPECT_GT(records[0].Date, 1'700'000'000'000);
        EXPECT_EQ(WTERMSIG(Status), signal);
    }
}

TEST_F(RealCrashesTest, TheStackPointsIntoTheFunction)
{
    const std::string stack = NextStart(Begin(WriteToNowhere)).at(0).StackTrace;
    Dl_info program{};
    dladdr(reinterpret_cast<void*>(&WriteToNowhere), &program);
    const uintptr_t begin = uintptr_t(&WriteToNowhere) - uintptr_t(program.dli_fbase);
    const auto isInside = [begin](const std::string& call)
    { return call.starts_with("tests+") && std::stoull(call.substr(6), nullptr, 16) - begin < 64; };
    EXPECT_TRUE(std::ranges::any_of(Split(stack, "\n"), isInside)) << stack;
}

TEST_F(RealCrashesTest, ADisplayThatClosesFirstIsNoCrash)
{
    EXPECT_TRUE(NextStart(Begin([](auto&) { std::exit(1); })).empty());
}

TEST_F(RealCrashesTest, RestingIsNoHang)
{
    const auto rest = [](auto& native) { native.SetBackground(true), native.ForceAnr(600); };
    EXPECT_TRUE(NextStart(Begin(rest, Impatient)).empty());

    const pid_t stopped = Begin([](auto& native) { raise(SIGSTOP), native.ForceAnr(50); }, Impatient);
    waitpid(stopped, nullptr, WUNTRACED);
    usleep(600'000);
    kill(stopped, SIGCONT);
    EXPECT_TRUE(NextStart(stopped).empty());
}

TEST_F(RealCrashesTest, ARelaunchReplacesTheHangingProcess)
{
    const auto records = NextStart(Begin([](auto& native) { native.ForceAnr(20'000), _exit(1); }, Impatient, true));
    ASSERT_EQ(records.size(), 1u);
    EXPECT_TRUE(records[0].WasRelaunchedDueToAnr());
    EXPECT_EQ(Status, 0);
}

TEST_F(RealCrashesTest, AClosedTerminalAsksForAnOrderlyEndUnlessItIsToBeIgnored)
{
    const auto life = [](auto&)
    {
        // The game's window handles this signal, too.
        signal(SIGTERM, [](int) { _exit(7); });
        raise(SIGPIPE);
        // Programs that the game starts have the default signal handlers.
        if (!WIFSIGNALED(system("kill -PIPE $$")))
            _exit(1);
        raise(SIGHUP);
    };
    for (const auto& [inherited, end] : {std::pair(SIG_DFL, 7), std::pair(SIG_IGN, 0)})
    {
        const auto before = signal(SIGHUP, inherited);
        waitpid(Begin(life), &Status, 0);
        signal(SIGHUP, before);
        EXPECT_TRUE(WIFEXITED(Status));
        EXPECT_EQ(WEXITSTATUS(Status), end);
    }
}
