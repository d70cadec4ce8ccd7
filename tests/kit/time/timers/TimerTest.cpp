#include "base/errors/Errors.h"
#include "base/log/ExceptionLog.h"
#include "engine/drawing/text/Fonts.h"
#include "engine/nodes/Scene.h"
#include "engine/resources/ResourceFolder.h"
#include "kit/time/DateTimeProviders.h"
#include "kit/time/timers/RealTimeTimerControllerComponent.h"
#include "kit/time/timers/TimerController.h"
#include "kit/time/timers/TimerView.h"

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
    _clock.Advance(9.5);
    EXPECT_EQ(timer->TotalSeconds(), 0);
    timer->UpdateTimer();
    EXPECT_TRUE(timer->IsUpdateTimer());
    _clock.Advance(1);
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

    _clock.Advance(25 * 3600);
    const auto timer = _factory.NewTimer("sale");
    const Listener listener(*timer);
    EXPECT_TRUE(timer->IsUpdateTimer());
    timer->UpdateTimer();
    EXPECT_EQ(listener.Ends, 1);
}

TEST_F(TimerTest, ADamagedRecordIsNoTimer)
{
    for (const char* text :
         {R"({"StartTimestamp":"now"})", R"({"StartTimestamp":-1,"Interval":-1})",
          R"({"StartTimestamp":5250766442431554571,"Interval":9223372036854775807})",
          R"({"StartTimestamp":7767064994427387903,"Interval":864000000000})"})
    {
        _preferences.SetString("_t_sale", text);
        EXPECT_FALSE(_factory.NewTimer("sale")->IsUpdateTimer()) << text;
        EXPECT_EQ(ExceptionLog::Entries().size(), 1u) << text;
        ExceptionLog::Clear();
    }
}

TEST_F(TimerTest, LastsEquallyLongAfterAFlightAndAWrongClock)
{
    const auto timer = _factory.NewTimer("roulette");
    timer->StartTimer(_time.UtcNow(), TimeSpan::FromHours(20));
    _clock.SetLocalOffsetTicks(-8 * TimeSpan::TicksPerHour);
    _clock.Advance(19 * 3600);
    EXPECT_EQ(timer->TotalSeconds(), 3600);
    EXPECT_EQ(_factory.NewTimer("roulette")->TotalSeconds(), 3600);

    // The clock was ahead. Once it has been corrected, the timer runs for its full length from that moment.
    for (const int hours : {20, 365 * 24})
    {
        _clock.SetUtcTicks(_clock.UtcTicks() - hours * TimeSpan::TicksPerHour);
        EXPECT_EQ(timer->TotalSeconds(), 20 * 3600);
        timer->UpdateTimer();
        _clock.Advance(19 * 3600);
        EXPECT_EQ(timer->TotalSeconds(), 3600);
        EXPECT_EQ(_factory.NewTimer("roulette")->TotalSeconds(), 3600);
    }
}

TEST_F(TimerTest, IsShownWhileItRuns)
{
    Fonts fonts(ResourceFolder() / "fonts");
    Container container("Test");
    container.BindInstance(fonts);
    Scene scene(container, {1080, 1920});
    Node& chip = scene.Root().AddNode("Chip");
    Node& text = chip.AddNode("Text");
    auto& label = text.Add<Label>("Play");
    auto& view = text.Add<TimerView>();
    const auto timer = _factory.NewTimer("sale");
    scene.Start();
    view.AddTimerObject(chip);
    view.Initialize(*timer);
    view.SetEndText("Over");
    EXPECT_FALSE(chip.IsActive());
    EXPECT_EQ(label.Text(), "Over");

    timer->StartTimer(_time.Now(), TimeSpan::FromSeconds(3725));
    scene.Update(0.02f);
    EXPECT_TRUE(chip.IsActive());
    EXPECT_EQ(label.Text(), "1:02:05");
    view.SetShortFormats("{0}d ;{0}h ;{0}m;{0}s");
    scene.Update(0.02f);
    EXPECT_EQ(label.Text(), "1h 2m");
    view.SetDayFormats("{0}d ;{0}h ;{0}m;{0}s");
    for (const auto& [seconds, shown] : {std::pair(86400, "1d"), std::pair(86399, "23:59:59")})
    {
        timer->SetInterval(TimeSpan::FromSeconds(seconds));
        scene.Update(0.02f);
        EXPECT_EQ(label.Text(), shown);
    }

    timer->StopTimer();
    scene.Update(0.02f);
    EXPECT_FALSE(chip.IsActive());
    EXPECT_EQ(label.Text(), "Over");
}

TEST(TimeTextTest, ShowsTheTwoLargestUnits)
{
    const std::pair<int, const char*> cases[] = {
        {0, "0s"}, {59, "59s"}, {60, "1m"}, {3600, "1h"}, {7260, "2h 1m"}, {86400, "1d"}, {2 * 86400 + 18059, "2d 5h"}};
    for (const auto& [seconds, text] : cases)
        EXPECT_EQ(ShortTimeText(seconds, "{0}d ;{0}h ;{0}m;{0}s"), text) << seconds;
    EXPECT_EQ(TimeText(65, ClockFormat()), "01:05");
}

TEST(TimerControllerTest, EndsInTheFrameAfterItsTime)
{
    TimerController timer;
    const Listener listener(timer);
    timer.StartTimer(1);
    timer.OnUpdate(0.6f);
    EXPECT_EQ(timer.TotalSeconds(), 0);
    timer.OnUpdate(0.6f);
    EXPECT_TRUE(timer.IsUpdateTimer());
    timer.OnUpdate(0.6f);
    timer.OnUpdate(0.6f);
    EXPECT_FALSE(timer.IsUpdateTimer());
    EXPECT_EQ(listener.Starts, 1);
    EXPECT_EQ(listener.Ends, 1);
}

TEST_F(TimerTest, ALargeUnitMayStandAlone)
{
    const std::vector<TimeUnitFormat> units = {{86400, "{0}", false, true, "{0} days"}, {3600, "{0}h"}, {60, "{0}m"}};
    EXPECT_EQ(TimeText(2 * 86400 + 3700, units), "2 days");
    EXPECT_EQ(TimeText(3700, units), "1h1m");
    EXPECT_EQ(TimeText(3700, {units[1], units[2]}, " "), "1h 1m");
    EXPECT_EQ(TimeToStringFormat(3725), "01:02:05");
    EXPECT_EQ(TimeToStringFormat(360000), "100:00:00");
}

TEST_F(TimerTest, OnANodeItNoticesItsEndWhileTheNodeIsActive)
{
    Container container("Test");
    container.BindInstance(_factory);
    Scene scene(container, {1080, 1920});
    Node& node = scene.Root().AddNode("Timer");
    auto& timer = node.Add<RealTimeTimerControllerComponent>("sale");
    const Listener listener(timer);
    scene.Start();
    timer.StartTimer(_time.Now(), TimeSpan::FromSeconds(10));

    node.SetActive(false);
    _clock.Advance(11);
    scene.Update(0.02f);
    EXPECT_EQ(listener.Ends, 0);
    node.SetActive(true);
    scene.Update(0.02f);
    EXPECT_EQ(listener.Starts, 1);
    EXPECT_EQ(listener.Ends, 1);
}

TEST_F(TimerTest, AWeekdayLiesUpToSixDaysBack)
{
    const DayOfWeek first = _time.Now().DayOfWeek();
    for (int day = 0; day <= 7; ++day, _clock.Advance(24 * 3600))
        EXPECT_EQ(DayOfWeekOffsetDateTimeProvider(first, _time).GetOffset(), TimeSpan::FromHours(-24 * (day % 7)));
}
