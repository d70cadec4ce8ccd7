#include "engine/frame/Wait.h"
#include "base/log/ExceptionLog.h"

#include <gtest/gtest.h>

namespace
{
class WaitTest : public testing::Test
{
protected:
    // Runs one frame, with these functions at its early update and at its update.
    void Step(double seconds, const std::function<void()>& early = {}, const std::function<void()>& update = {})
    {
        _clocks.BeginFrame(seconds);
        _queues.RunEarlyUpdate();
        if (early)
            early();
        _queues.RunPostedWork();
        if (update)
            update();
        _queues.RunEndOfFrame();
    }

    void Log(const std::string& name) { _log += name + std::to_string(_clocks.FrameNumber()) + " "; }

    ManualClock _machine;
    Clocks _clocks{_machine};
    std::string _log;
    FrameQueues _queues{_clocks, 0};
};

Task<> LogAfter(Task<> wait, std::function<void(std::string)> log, std::string name)
{
    co_await wait;
    log(name);
}

Task<> WaitForNothing(int* rounds)
{
    for (; *rounds < 50; ++*rounds)
    {
        co_await Wait::NextUpdate();
        co_await Wait::Seconds(0);
        co_await Wait::RealSeconds(-1);
        co_await Wait::Until([] { return true; });
    }
}

class Owner : public Object
{
public:
    Task<> Watch(std::shared_ptr<int> asked)
    {
        co_await Wait::Until(
            [this, asked]
            {
                ++*asked;
                return _isReady;
            });
    }

private:
    bool _isReady = false;
};
}

TEST_F(WaitTest, EndsInThePromisedPhase)
{
    const std::function<void(std::string)> log = [this](const std::string& name) { Log(name); };
    const auto begin = [&](const std::string& place)
    {
        LogAfter(Wait::NextUpdate(), log, place + "-update");
        LogAfter(Wait::NextFrame(), log, place + "-frame");
        LogAfter(Wait::EndOfFrame(), log, place + "-end");
    };
    Step(0.1, [&] { begin("early"); });
    Step(0.1);
    EXPECT_EQ(_log, "early-update1 early-end1 early-frame2 ");
    _log.clear();
    Step(0.1, {}, [&] { begin("late"); });
    Step(0.1);
    EXPECT_EQ(_log, "late-end3 late-update4 late-frame4 ");
}

TEST_F(WaitTest, ALoopThatWaitsForNothingTakesOneFrameEach)
{
    int rounds = 0;
    WaitForNothing(&rounds);
    for (int i = 0; i < 20; ++i)
        Step(0.1);
    EXPECT_GT(rounds, 2);
    EXPECT_LT(rounds, 21);
}

TEST_F(WaitTest, TimesEndInTheirOrderAlsoInOneLongFrame)
{
    const std::function<void(std::string)> log = [this](const std::string& name) { Log(name); };
    LogAfter(Wait::Seconds(2), log, "two");
    LogAfter(Wait::Seconds(1), log, "one");
    _clocks.SetScale(0.5);
    Step(1.9);
    EXPECT_EQ(_log, "");
    Step(10);
    EXPECT_EQ(_log, "one2 two2 ");

    // During a pause, real time continues without frames.
    _log.clear();
    LogAfter(Wait::Seconds(5), log, "game");
    LogAfter(Wait::RealSeconds(5), log, "real");
    _machine.Advance(60);
    Step(0.1);
    EXPECT_EQ(_log, "real3 ");
}

TEST_F(WaitTest, CancellingEndsTheWaitAtOnce)
{
    CancelSource source;
    const Task<> wait = Wait::Seconds(1, source.Token());
    CancelAfter(source, 0.5);
    EXPECT_EQ(_queues.CountWaits(), 2);
    Step(0.6);
    EXPECT_EQ(wait.Status(), TaskStatus::Cancelled);
    EXPECT_EQ(Wait::NextUpdate(source.Token()).Status(), TaskStatus::Cancelled);
    EXPECT_EQ(_queues.CountWaits(), 0);
}

TEST_F(WaitTest, ForgetsTheConditionOfADeadObject)
{
    const auto asked = std::make_shared<int>(0);
    auto owner = std::make_unique<Owner>();
    owner->Watch(asked);
    Step(0.1);
    owner.reset();
    Step(0.1);
    EXPECT_EQ(*asked, 1);
    EXPECT_EQ(_queues.CountWaits(), 0);
}

TEST_F(WaitTest, AConditionThatFailsEndsItsTaskOnly)
{
    const Task<> failing = Wait::Until([]() -> bool { throw std::runtime_error("broken"); });
    const Task<> good = Wait::Until([] { return true; });
    Step(0.1);
    EXPECT_THROW(failing.Result(), std::runtime_error);
    EXPECT_TRUE(good.IsEnded());
}

TEST_F(WaitTest, WorkAnswersInALaterFrame)
{
    for (const int threads : {0, 3})
    {
        FrameQueues queues(_clocks, threads);
        std::vector<Task<std::string>> answers;
        for (int i = 0; i < 50; ++i)
            answers.push_back(RunOnWorker([i] { return std::string(100, char('a' + i % 20)); }));
        const Task<> failing = RunOnWorker([] { throw std::runtime_error("no file"); });
        EXPECT_FALSE(answers[0].IsEnded());
        const auto hasEnded = [](const auto& task) { return task.IsEnded(); };
        for (int i = 0; i < 2000 && !(std::all_of(answers.begin(), answers.end(), hasEnded) && failing.IsEnded()); ++i)
        {
            std::this_thread::sleep_for(std::chrono::milliseconds(threads ? 1 : 0));
            _clocks.BeginFrame(0.1);
            queues.RunPostedWork();
        }
        EXPECT_EQ(answers[21].Result(), std::string(100, 'b'));
        EXPECT_THROW(failing.Result(), std::runtime_error);
        // Some work is left when the game ends.
        for (int i = 0; i < 50; ++i)
            RunOnWorker([] { std::this_thread::sleep_for(std::chrono::microseconds(100)); });
    }
}

TEST_F(WaitTest, PostedWorkRunsOnceAndSurvivesAnError)
{
    std::thread([this] { _queues.MainThread().Post([this] { Log("thread"); }); }).join();
    _queues.MainThread().Post([] { throw std::runtime_error("expected"); });
    _queues.MainThread().Post([this] { _queues.MainThread().Post([this] { Log("again"); }); });
    Step(0.1);
    Step(0.1);
    Step(0.1);
    EXPECT_EQ(_log, "thread1 again2 ");
    ExceptionLog::Clear();
}
