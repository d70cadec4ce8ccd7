#include "base/log/Dbg.h"
#include "base/errors/Errors.h"
#include "base/log/ExceptionLog.h"
#include "base/log/GameExceptions.h"

#include <gtest/gtest.h>

#include <thread>

namespace
{
// Collects what is logged, and restores the log afterwards.
class DbgTest : public testing::Test
{
protected:
    DbgTest()
    {
        Dbg::SetupLoggerEnabled(true);
        Dbg::SetWriter([this](LogLevel, const std::string& message) { _messages.push_back(message); });
    }

    ~DbgTest() override
    {
        Dbg::SetupLoggerEnabled(false);
        Dbg::SetWriter({});
        ExceptionLog::Clear();
    }

    std::vector<std::string> _messages;
};
}

TEST_F(DbgTest, ValuesInARow)
{
    const std::optional<int> none;
    const char* noText = nullptr;
    Dbg::Log("[Ads]", "loaded");
    Dbg::LogError(nullptr);
    Dbg::Log();
    Dbg::LogWarning(1, 2.5, true, std::string("x"), none, std::optional(3), noText, std::vector<int>{1, 2});
    EXPECT_EQ(_messages, (std::vector<std::string>{"[Ads] loaded ", "Null ", "", "1 2.5 True x Null 3 Null [1, 2] "}));
}

TEST_F(DbgTest, OnlyExceptionsPassWhenOff)
{
    Dbg::SetupLoggerEnabled(false);
    ExceptionLog::Clear();
    Dbg::LogError("x");
    Dbg::LogException(KV_CatchedException(FormatError("bad")));
    EXPECT_TRUE(_messages.empty());
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>{"KV_CatchedException: (FormatError) bad"});
}

TEST_F(DbgTest, ManyThreadsShareNoText)
{
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i)
        threads.emplace_back(
            []
            {
                for (int k = 0; k < 200; ++k)
                    Dbg::Log("a", "b", "c");
            });
    for (std::thread& thread : threads)
        thread.join();
    EXPECT_EQ(_messages, std::vector<std::string>(800, "a b c "));
}

TEST(GameExceptions, SayWhatHappened)
{
    const DivisionByZero caught;
    EXPECT_STREQ(KV_AnalyticsHelperException("no money").what(), "no money");
    EXPECT_STREQ(KV_AnalyticsHelperException("at start", caught).what(), "(DivisionByZero) division by zero at start");
    const std::vector<std::string> words{"a", "b", "c"};
    const KV_DebugDataHelperException exception({{"level", 12}, {"words", words}, {"board", nullptr}}, caught);
    EXPECT_STREQ(
        exception.what(), "(DivisionByZero) division by zero\nDebug data:\n[level] = 12\n[words] = [a, b, c], Count: "
                          "3\n[board] = null\n\nInner stack:\nDivisionByZero");
}
