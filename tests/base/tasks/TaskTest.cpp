#include "base/log/ExceptionLog.h"
#include "base/objects/Ref.h"
#include "base/tasks/CompletionSource.h"

#include <gtest/gtest.h>

#include <string>
#include <thread>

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

    // Waits for another task of the same object.
    Task<> Report(Task<int> first, Task<int> second)
    {
        try
        {
            co_await Add(first, second);
        }
        catch (const TaskCancelled&)
        {
            Log() += "caught ";
        }
    }

    Task<> WaitTwice(Task<int> source, std::string name)
    {
        for (int i = 0; i < 2; ++i)
            Log() += name + std::to_string(co_await source) + " ";
    }

    // Destroys its own object while it is running.
    Task<> EndAll(std::unique_ptr<Worker>* self)
    {
        self->reset();
        co_await Task<>::From();
        Log() += "went on ";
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

TEST(TaskTest, NoTaskOfADyingObjectHearsOfTheEndOfAnother)
{
    Worker::Log().clear();
    const CompletionSource<int> never;
    auto worker = std::make_unique<Worker>();
    const Task<> report = worker->Report(never.GetTask(), never.GetTask());
    worker.reset();
    EXPECT_EQ(Worker::Log(), "released ");
    EXPECT_EQ(report.Status(), TaskStatus::Cancelled);
}

TEST(TaskTest, WaitersGoOnInTheirOrderAndTheFirstEndWins)
{
    Worker::Log().clear();
    Worker worker;
    const CompletionSource<int> source;
    for (const char* name : {"a", "b"})
        worker.WaitTwice(source.GetTask(), name);
    EXPECT_TRUE(source.SetResult(1));
    EXPECT_FALSE(source.SetCancelled());
    // Both tasks wait for the same source again inside this call.
    EXPECT_EQ(Worker::Log(), "a1 a1 b1 b1 ");
}

TEST(TaskTest, StopsAtTheNextWaitWhenItEndsItsOwnObject)
{
    Worker::Log().clear();
    auto worker = std::make_unique<Worker>();
    const Task<> task = worker->EndAll(&worker);
    EXPECT_EQ(task.Status(), TaskStatus::Cancelled);
    EXPECT_EQ(Worker::Log(), "");
}

TEST(TaskTest, RefusesAnAnswerFromAnotherThread)
{
    const CompletionSource<int> source;
    // The thread on which a task first ends counts as the main thread.
    Task<>::From();
    std::thread([&] { EXPECT_THROW(source.SetResult(1), std::logic_error); }).join();
    EXPECT_FALSE(source.IsEnded());
}

TEST(TaskTest, ALinkedTokenListensAsLongAsItIsHeld)
{
    CancelSource whole;
    const CancelToken part = CancelSource(whole.Token()).Token();
    int calls = 0;
    const auto counting = part.Register([&] { ++calls; });
    {
        const auto removed = part.Register([&] { calls += 10; });
    }
    whole.Cancel();
    whole.Cancel();
    EXPECT_TRUE(part.IsCancelled());
    EXPECT_EQ(calls, 1);
}
