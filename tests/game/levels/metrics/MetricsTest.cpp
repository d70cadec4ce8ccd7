#include "app/composition/Composition.h"
#include "FrameFixture.h"
#include "game/analytics/revenue/AdRevenueService.h"
#include "game/levels/MainLevelCompleteNotifier.h"
#include "game/levels/metrics/AdvertiseMetrics.h"
#include "game/levels/metrics/DayMetrics.h"
#include "game/levels/metrics/LevelMetrics.h"
#include "game/levels/metrics/SessionMetrics.h"
#include "game/progress/QuestsEvents.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/time/MyDtTime.h"

#include <memory>

namespace
{
class MetricsTest : public FrameFixture
{
protected:
    MetricsTest() { Restart(); }

    // Starts the game again with the same saved data.
    void Restart()
    {
        _scene.reset();
        _scene = std::make_unique<Container>("Test");
        _scene->BindInstance(_preferences);
        _scene->BindInstance(Time);
        _scene->Bind<SaveContainer>();
        _scene->Bind<MyDtTime>();
        _scene->Bind<GlobalEventManager>();
        _scene->Bind<QuestsEvents>();
        _scene->Bind<AdRevenueService>();
        InstallMetrics(*_scene);
        _scene->Start();
        Play(2);
    }

    void Play(double seconds)
    {
        for (; seconds > 0; --seconds)
        {
            Step(1);
            _scene->Tick();
            _scene->LateTick();
        }
    }

    template <class T>
    T& Get()
    {
        return _scene->Get<T>();
    }

    static constexpr double Minute = 60;
    Preferences _preferences;
    std::unique_ptr<Container> _scene;
};
}

TEST_F(MetricsTest, ASessionBeginsAfterHalfAnHourAway)
{
    EXPECT_EQ(Get<SessionMetrics>().SessionCountTotal(), 1);
    const auto leave = [&](double minutes)
    {
        Get<GlobalEventManager>().OnAppFocus(false);
        Get<GlobalEventManager>().OnAppPause(true);
        MachineClock.Advance(minutes * Minute);
        Get<GlobalEventManager>().OnAppPause(false);
        Get<GlobalEventManager>().OnAppFocus(true);
    };
    leave(29);
    EXPECT_EQ(Get<SessionMetrics>().SessionCountTotal(), 1);
    leave(30);
    EXPECT_EQ(Get<SessionMetrics>().SessionCountTotal(), 2);

    // The process died while the player was playing.
    Play(40 * Minute);
    Restart();
    EXPECT_EQ(Get<SessionMetrics>().SessionCountTotal(), 2);
    MachineClock.Advance(31 * Minute);
    Restart();
    EXPECT_EQ(Get<SessionMetrics>().SessionCountTotal(), 3);
}

TEST_F(MetricsTest, CountsDaysAndThoseBetweenThem)
{
    struct Case
    {
        double PassedDays;
        int Total;
        int Missed;
    };
    for (const auto& [passedDays, total, missed] :
         {Case{0, 1, 0}, Case{1, 2, 0}, Case{3, 3, 2}, Case{-30, 4, 0}, Case{3, 5, 2}})
    {
        MachineClock.SetUtcTicks(MachineClock.UtcTicks() + int64_t(passedDays * TimeSpan::TicksPerDay));
        Play(1);
        EXPECT_EQ(Get<DayMetrics>().DayCountTotal(), total);
        EXPECT_EQ(Get<DayMetrics>().DayMissedCount(), missed);
    }
}

TEST_F(MetricsTest, RemembersLevelsAndAdvertisements)
{
    auto& levels = Get<LevelMetrics>();
    for (int i = 1; i <= 101; ++i)
        Get<MainLevelCompleteNotifier>().OnCompleted({i, {"word" + std::to_string(i)}});
    EXPECT_EQ(levels.PlaytimesFirst().front() + levels.PlaytimesFirst().back(), 1 + 100);
    EXPECT_EQ(levels.PlaytimesLast().front() + levels.PlaytimesLast().back(), 2 + 101);
    EXPECT_EQ(levels.PlaytimeTotal(), 101 * 51);
    EXPECT_EQ(levels.LastUsedWords().size(), 50u);
    Get<MainLevelCompleteNotifier>().OnCompleted({1, {"alpha", "beta"}});
    Get<MainLevelCompleteNotifier>().OnCompleted({1, {"beta", "gamma"}});
    EXPECT_EQ(levels.LastUsedWords()[0] + levels.LastUsedWords()[1] + levels.LastUsedWords()[2], "gammabetaalpha");

    Get<AdRevenueService>().OnRevenuePaid(AdFormat::Inter, 0.25);
    Get<AdRevenueService>().OnRevenuePaid(AdFormat::Banner, 3);
    Play(1);
    Restart();
    EXPECT_EQ(Get<AdvertiseMetrics>().InterEcpm(), std::vector{250.0});
    EXPECT_TRUE(Get<AdvertiseMetrics>().RewardEcpm().empty());
    EXPECT_EQ(Get<LevelMetrics>().PlaytimeTotal(), 101 * 51 + 2);
}
