#include "base/log/ExceptionLog.h"

#include <gtest/gtest.h>

namespace
{
// The log belongs to the process: what one test leaves there must not fail the next.
class ExceptionLogCleaner : public testing::EmptyTestEventListener
{
    void OnTestStart(const testing::TestInfo&) override { ExceptionLog::Clear(); }
};

[[maybe_unused]] const bool isCleanerAdded =
    (testing::UnitTest::GetInstance()->listeners().Append(new ExceptionLogCleaner), true);
}
