#include "base/errors/Errors.h"
#include "base/log/ExceptionLog.h"
#include "game/time/timers/RealTimeTimerController.h"

#include <gtest/gtest.h>

namespace
{
class TimerTest : public testing::Test
{
protected:
    ManualClock _clock;
    Clocks _clocks{_clock};
    MyDtTime _time{_clocks};
    Preferences _preferences;
    RealTimeTimerFactory _factory{_preferences, _time};
};

// Counts what a timer announces.
struct Listener : Object
{
    explicit Listener(ITimerController& timer)
    {
        timer.OnTimerStart.Add(this, [](Listener& self) { ++self.Starts; });
        timer.OnTimerEnd.Add(this, [](Listener& self) { ++self.Ends; });
    }
    int Starts = 0;
    int Ends = 0;
};
}

TEST_F(TimerTest, EndsAtTheFirstUpdateAfterItsTime)
{
    const auto timer = _factory.NewTimer("daily_level");
    const Listener listener(*timer);
    EXPECT_EQ(timer->TotalSeconds(), -1);
    timer->StartTimer(_time.Now(), TimeSpan::FromSeconds(10));
    timer->StartTimer(_time.Now(), TimeSpan::FromSeconds(99));
    _clock.Pass(9.5);
    EXPECT_EQ(timer->TotalSeconds(), 0);
    timer->UpdateTimer();
    EXPECT_TRUE(timer->IsUpdateTimer());
    _clock.Pass(1);
    EXPECT_EQ(timer->TotalSeconds(), 0);
    EXPECT_EQ(listener.Ends, 0);
    const auto end = timer->EndTimestamp();
    timer->UpdateTimer();
    timer->UpdateTimer();
    EXPECT_EQ(listener.Starts, 1);
    EXPECT_EQ(listener.Ends, 1);
    EXPECT_EQ(timer->GetLastEndTime(), end);
    EXPECT_FALSE(_preferences.HasKey("_t_daily_level"));
    EXPECT_THROW(timer->SetInterval({1}), InvalidState);
}

TEST_F(TimerTest, GoesOnWhileTheGameIsClosed)
{
    _factory.NewTimer("sale")->StartTimer(_time.Now(), TimeSpan::FromHours(24));
    EXPECT_TRUE(_preferences.GetString("_t_sale").ends_with(R"(,"Interval":864000000000})"));

    _clock.Pass(25 * 3600);
    const auto timer = _factory.NewTimer("sale");
    const Listener listener(*timer);
    EXPECT_TRUE(timer->IsUpdateTimer());
    timer->UpdateTimer();
    EXPECT_EQ(listener.Ends, 1);

    _preferences.SetString("_t_sale", "{\"StartTimestamp\":\"now\"}");
    EXPECT_FALSE(_factory.NewTimer("sale")->IsUpdateTimer());
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
    ExceptionLog::Clear();
}
