#include "base/log/ExceptionLog.h"
#include "base/objects/Ref.h"
#include "base/tasks/CompletionSource.h"

#include <gtest/gtest.h>

#include <string>

namespace
{
class Worker : public Object
{
public:
    Task<int> Add(Task<int> first, Task<int> second)
    {
        struct Note
        {
            std::string& log;
            ~Note() { log += "released "; }
        } note{Log()};
        const int a = co_await first;
        Log() += "first ";
        co_return a + co_await second;
    }

    static std::string& Log()
    {
        static std::string log;
        return log;
    }
};
}

TEST(TaskTest, RunsToItsFirstWaitAndResumesInsideTheCompletingCall)
{
    Worker::Log().clear();
    Worker worker;
    CompletionSource<int> first, second;
    const Task<int> sum = worker.Add(first.GetTask(), second.GetTask());
    first.SetResult(2);
    EXPECT_EQ(Worker::Log(), "first ");
    EXPECT_FALSE(sum.IsEnded());
    second.SetResult(3);
    EXPECT_EQ(sum.Result(), 5);
    EXPECT_EQ(Worker::Log(), "first released ");
}

TEST(TaskTest, EndsWithItsObjectAndTellsWhoeverWaits)
{
    Worker::Log().clear();
    CompletionSource<int> first, second;
    auto worker = std::make_unique<Worker>();
    const Task<int> sum = worker->Add(first.GetTask(), second.GetTask());
    worker.reset();
    EXPECT_EQ(Worker::Log(), "released ");
    EXPECT_EQ(sum.Status(), TaskStatus::Cancelled);
    first.SetResult(1);
    EXPECT_EQ(Worker::Log(), "released ");
}

TEST(TaskTest, CancellingEndsTheWaitButNotTheWork)
{
    CompletionSource<int> source;
    CancelSource cancel;
    const Task<int> waiting = source.GetTask().With(cancel.Token());
    cancel.Cancel();
    EXPECT_EQ(waiting.Status(), TaskStatus::Cancelled);
    source.SetResult(7);
    EXPECT_EQ(source.GetTask().Result(), 7);
    EXPECT_THROW(waiting.Result(), TaskCancelled);
}

TEST(TaskTest, AnErrorIsToldOnce)
{
    ExceptionLog::Clear();
    CompletionSource<int> source;
    {
        const Task<int> waiting = source.GetTask().With({});
        source.SetError(std::make_exception_ptr(std::runtime_error("broken")));
        EXPECT_THROW(waiting.Result(), std::runtime_error);
        source = {};
    }
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}
