#include "base/log/ExceptionLog.h"

#include <gtest/gtest.h>

namespace
{
// All tests share the log, and the errors of one test must not make the next one fail.
class ExceptionLogCleaner : public testing::EmptyTestEventListener
{
    void OnTestStart(const testing::TestInfo&) override { ExceptionLog::Clear(); }
};

[[maybe_unused]] const bool isCleanerAdded =
    (testing::UnitTest::GetInstance()->listeners().Append(new ExceptionLogCleaner), true);
}
