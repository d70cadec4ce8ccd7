#include "services/crashes/CrashHandler.h"

#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "services/crashes/CrashInfoJsonParser.h"

#include <gtest/gtest.h>
#include <thread>

namespace
{
class CrashHandlerTest : public testing::Test, public INativeCrashHandlers
{
protected:
    CrashHandler& Launch(int apiLevel = 29)
    {
        WatchdogTimeout.reset();
        return Handler.emplace(Folder.Path(), *this, apiLevel);
    }
    void Put(const char* file, const char* text) { WriteWholeFile(Folder.Path() / file, text); }
    bool Has(const char* file) const { return std::filesystem::exists(Folder.Path() / file); }

    void InstallExitInfo(const std::filesystem::path&) override {}
    void InstallUncaughtCrash(const std::filesystem::path&) override {}
    void InstallAnrWatchdog(const std::filesystem::path&, int timeoutMs, AnrCallback onDetected, bool) override
    {
        OnHang = std::move(onDetected);
        WatchdogTimeout = timeoutMs;
    }
    void MarkExpectedQuit() override {}
    void ForceCrash() override {}
    void ForceAnr(int) override {}
    void ForceSignaledKill(int) override {}

    TemporaryFolder Folder;
    std::optional<int> WatchdogTimeout;
    AnrCallback OnHang;
    std::optional<CrashHandler> Handler;
};
}

TEST_F(CrashHandlerTest, ARecordIsOfferedAtThreeStartsOrUntilItIsReported)
{
    Put("uncaught_exception.json", "{\"type\":\"a\",\"delivery_attempt\":-5}\r\n[1]\n{broken\n{\"type\":\"b\"}");
    EXPECT_FALSE(Launch(30).HasLastCrash());
    for (const char* attempt : {"1", "2", "3"})
    {
        const auto crashes = Launch().GetLastCrashes().LastCrashes;
        ASSERT_EQ(crashes.size(), 2u);
        EXPECT_EQ(crashes[0].RawValue.At("delivery_attempt"), attempt);
        EXPECT_EQ(Handler->GetLastCrash().Type, "b");
    }
    EXPECT_FALSE(Launch().HadCrashesThisLaunch());
    EXPECT_FALSE(Has("uncaught_exception.json.pending"));

    Put("exit_info.json", R"({"type":"exit"})");
    Launch().MarkCrashesReported();
    EXPECT_TRUE(Handler->HadCrashesThisLaunch() && !Handler->GetLastCrashes().HasCrashes);
    EXPECT_FALSE(Launch().HasLastCrash());
}

TEST_F(CrashHandlerTest, AnInterruptedRewriteLosesNothing)
{
    Put("crash_info.json.pending.tmp", R"({"type":"alone"})");
    EXPECT_EQ(Launch().GetLastCrash().Type, "alone");
    Put("crash_info.json.pending.tmp", R"({"type":"beside"})");
    EXPECT_EQ(Launch().GetLastCrash().Type, "alone");
}

TEST_F(CrashHandlerTest, MembersBecomeTexts)
{
    const CrashReadResult record = CrashInfoJsonParser::Parse(
        R"({"type":"ANR","source":"anr_watchdog","message":" ","description":"d","date":"x","background":true,)"
        R"("relaunch_performed":"tRUE","a":{},"b":[],"c":null,"threads":[1,2]})");
    EXPECT_EQ(
        record.ToString(), "type=anr; source=anr_watchdog; date=0; message=d; background=True; description=d; "
                           "relaunch_performed=tRUE; threads=[1,2]");
    EXPECT_TRUE(record.WasRelaunchedDueToAnr());
}

TEST_F(CrashHandlerTest, TheSavedConfigurationSetsTheWatchdog)
{
    const struct
    {
        const char* Text;
        std::optional<int> Timeout;
        bool Stays;
    } cases[] = {
        {R"({"anr_watchdog":{"timeout_ms":900}})", std::nullopt, true},
        {R"({"anr_watchdog":{"enabled":true,"timeout_ms":900}})", 900, true},
        {R"({"anr_watchdog":{"enabled":true}})", 4800, true},
        {R"({"anr_watchdog":null})", 4800, false},
        {"", 4800, false},
    };
    for (const auto& [text, timeout, stays] : cases)
    {
        Put("crash_handler_config.json", text);
        Launch().SetConfig("no document");
        EXPECT_EQ(WatchdogTimeout, timeout) << text;
        EXPECT_EQ(Has("crash_handler_config.json"), stays) << text;
    }
}

TEST_F(CrashHandlerTest, ListenersHearOfAHangInTheNextFrameAndNotOnTheWatchdogsThread)
{
    std::vector<std::string> heard;
    Launch().OnPotentialAnrDetected.Add(
        &*Handler, [&](CrashHandler&, const CrashReadResult& record) { heard.push_back(record.Type); });
    std::thread(OnHang, R"({"type":"ANR","source":"anr_watchdog"})").join();
    EXPECT_TRUE(heard.empty());
    Handler->Tick();
    EXPECT_EQ(heard, std::vector<std::string>{"anr"});
}
