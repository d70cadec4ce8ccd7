#include "engine/tweens/Tweens.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/player/PlayerSettings.h"

#include <gtest/gtest.h>

namespace
{
class CoinsCounterTest : public testing::Test
{
protected:
    CoinsCounterTest() { SetBalance(100); }

    void SetBalance(int coins)
    {
        _player.CoinsCount = coins;
        _events.OnPlayerSettingsRestored(false);
    }
    void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 0.125f)
        {
            _clocks.BeginFrame(0.125f);
            _tweens.Update(0.125f);
            _counter.Tick();
            EXPECT_LE(_counter.CoinsCounterValue(), _player.CoinsCount);
        }
    }

    Tweens _tweens;
    ManualClock _clock;
    Clocks _clocks{_clock};
    Preferences _preferences;
    PacksConfig _packs;
    AppAnalytics _analytics;
    GlobalEventManager _events;
    PlayerSettings _player{_preferences, _packs, _analytics};
    CoinsCounterService _counter{_player, _events, _clocks};
};
}

TEST_F(CoinsCounterTest, NeverShowsMoreThanTheBalance)
{
    _counter.PlayCounterAnimation(50, 0.5f);
    Run(0.25f);
    EXPECT_EQ(_counter.CoinsCounterValue(), 100);
    _player.CoinsCount = 140;
    _counter.SetCounterValue(3);
    Run(2);
    EXPECT_EQ(_counter.CoinsCounterValue(), 140);

    // Coins are spent while the counter is still counting.
    _player.CoinsCount = 200;
    _counter.PlayCounterAnimation(60, 0.5f);
    Run(0.25f);
    EXPECT_GT(_counter.CoinsCounterValue(), 140);
    SetBalance(20);
    Run(1);
    EXPECT_EQ(_counter.CoinsCounterValue(), 20);
}

TEST_F(CoinsCounterTest, WaitsForAPrizeButNotForAPriceThatItShowsAlready)
{
    // Two prizes are paid, and the first one is collected.
    _player.CoinsCount = 150;
    _counter.PlayCounterAnimation(20, 0.5f);
    Run(2);
    EXPECT_EQ(_counter.CoinsCounterValue(), 120);
    _counter.SetCounterValue(125);
    EXPECT_EQ(_counter.CoinsCounterValue(), 120) << "a late coin belongs to the first prize, too";
    _counter.Validate();
    EXPECT_EQ(_counter.CoinsCounterValue(), 150);

    _player.CoinsCount = 90;
    _counter.Validate();
    _counter.PlayCounterAnimation(-60, 0.5f);
    Run(2);
    EXPECT_EQ(_counter.CoinsCounterValue(), 90);
}

TEST_F(CoinsCounterTest, CountsOnFromWhereAnEarlierCountStopped)
{
    _player.CoinsCount = 300;
    std::vector<std::string> calls;
    _counter.PlayCounterAnimation(100, 1, nullptr, Callback<>([&] { calls.push_back("first"); }));
    Run(0.5f);
    const int middle = _counter.CoinsCounterValue();
    EXPECT_GT(middle, 100);
    _counter.PlayCounterAnimation(
        100, 1, Callback<>([&] { calls.push_back("start"); }), Callback<>([&] { calls.push_back("second"); }));
    Run(0.125f);
    EXPECT_GE(_counter.CoinsCounterValue(), middle);
    Run(2);
    EXPECT_EQ(_counter.CoinsCounterValue(), 300);
    EXPECT_EQ(calls, (std::vector<std::string>{"start", "second"}));
}
