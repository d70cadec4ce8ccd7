#include "base/log/ExceptionLog.h"
#include "base/tasks/Semaphore.h"
#include "base/tasks/WhenAny.h"

#include <gtest/gtest.h>

TEST(SeveralTasksTest, TheFirstToEndWinsAndOfTwinsTheEarlier)
{
    const CompletionSource<int> slow;
    const CompletionSource<> quick;
    const Task<size_t> first = WhenAny(slow.GetTask(), quick.GetTask());
    const Task<bool> wasCancelled = WasCancelled(quick.GetTask());
    EXPECT_FALSE(first.IsEnded());
    quick.SetCancelled();
    slow.SetResult(1);
    EXPECT_EQ(first.Result(), 1u);
    EXPECT_TRUE(wasCancelled.Result());
    EXPECT_EQ(WhenAny(slow.GetTask(), quick.GetTask()).Result(), 0u);
    EXPECT_FALSE(WasCancelled(slow.GetTask()).Result());
}

// This can only fail with a sanitizer, which would find a leak.
TEST(SeveralTasksTest, AWaitForWhatNeverEndsCanBeDropped)
{
    CancelSource source;
    const Task<size_t> first = WhenAny(Task<>().With(source.Token()), Task<>().With({}));
    source.Cancel();
    EXPECT_EQ(first.Result(), 0u);
}

TEST(SeveralTasksTest, AllAreWaitedForBeforeAnErrorIsPassedOn)
{
    ExceptionLog::Clear();
    {
        const CompletionSource<> failing;
        const CompletionSource<> last;
        const Task<> all = WhenAll(last.GetTask(), failing.GetTask());
        failing.SetError(std::make_exception_ptr(std::range_error("no")));
        EXPECT_FALSE(all.IsEnded());
        last.SetResult();
        EXPECT_THROW(all.Result(), std::range_error);
        EXPECT_TRUE(WhenAll(std::vector<Task<>>()).IsEnded());

        const CompletionSource<> ignored;
        IgnoreErrors(ignored.GetTask());
        ignored.SetError(std::make_exception_ptr(std::range_error("no")));
    }
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}

TEST(SeveralTasksTest, ASemaphoreLetsInByTurnsAndSkipsWhoHasLeft)
{
    Semaphore semaphore;
    CancelSource impatient;
    EXPECT_TRUE(semaphore.Wait().IsEnded());
    const Task<> cancelled = semaphore.Wait(impatient.Token());
    semaphore.Wait();
    const Task<> second = semaphore.Wait();
    const Task<> third = semaphore.Wait();
    impatient.Cancel();
    EXPECT_EQ(cancelled.Status(), TaskStatus::Cancelled);

    semaphore.Release();
    EXPECT_TRUE(second.IsEnded() && !third.IsEnded());
    semaphore.Release();
    EXPECT_TRUE(third.IsEnded());
    semaphore.Release();
    EXPECT_EQ(semaphore.Wait(impatient.Token()).Status(), TaskStatus::Cancelled);
    EXPECT_TRUE(semaphore.Wait().IsEnded());
}
