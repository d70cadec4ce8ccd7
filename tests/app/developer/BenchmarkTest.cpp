#include "app/developer/benchmark/Benchmark.h"
#include "base/log/ExceptionLog.h"

#include <gtest/gtest.h>
#include <SDL.h>

TEST(BenchmarkTest, RunsToItsEndWithoutErrors)
{
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    RunBenchmark(true);
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}
