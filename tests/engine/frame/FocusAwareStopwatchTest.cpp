#include "engine/frame/FocusAwareStopwatch.h"

#include <gtest/gtest.h>
#include <optional>

TEST(FocusAwareStopwatchTest, CountsOnlyTheTimeInFrontOfThePlayer)
{
    ManualClock machine;
    Clocks clocks(machine);
    AppLifeCycleController lifeCycle;
    FocusAwareStopwatch watch(clocks, lifeCycle);
    machine.Advance(100);
    watch.Start();
    machine.Advance(5);
    watch.Start();
    lifeCycle.NotifyFocus(false);
    lifeCycle.NotifyPause(true);
    machine.Advance(10);
    lifeCycle.NotifyPause(false);
    lifeCycle.NotifyFocus(true);
    machine.Advance(3);
    EXPECT_DOUBLE_EQ(watch.ElapsedSeconds(), 8);

    lifeCycle.NotifyFocus(false);
    watch.Restart();
    machine.Advance(4);
    EXPECT_DOUBLE_EQ(watch.ElapsedSeconds(), 0);
    lifeCycle.NotifyFocus(true);
    machine.Advance(2);
    lifeCycle.NotifyQuit();
    machine.Advance(2);
    EXPECT_DOUBLE_EQ(watch.ElapsedSeconds(), 2);
    EXPECT_FALSE(watch.IsRunning());
}

TEST(FocusAwareStopwatchTest, SubscribersMayGoWhileTheyAreTold)
{
    struct Subscriber : ILifeCycleSubscriber
    {
        void OnAppFocus(bool) override { Other->reset(); }
        void OnAppPause(bool) override {}
        void OnAppQuit() override {}
        std::optional<FocusAwareStopwatch>* Other = nullptr;
    };
    ManualClock machine;
    Clocks clocks(machine);
    AppLifeCycleController lifeCycle;
    Subscriber subscriber;
    std::optional<FocusAwareStopwatch> watch;
    subscriber.Other = &watch;
    lifeCycle.AddLifeCycleItem(subscriber);
    watch.emplace(clocks, lifeCycle);
    lifeCycle.NotifyFocus(false);
    EXPECT_FALSE(watch);
}
