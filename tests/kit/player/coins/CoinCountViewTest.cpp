#include "engine/drawing/text/Label.h"
#include "kit/effects/EffectsFixture.h"
#include "kit/effects/flying/CoinView.h"
#include "kit/player/coins/HideableCoinsCountView.h"

namespace
{
class CoinCountViewTest : public EffectsFixture
{
protected:
    CoinCountViewTest()
    {
        Player.CoinsCount = 350;
        Counter.Validate();
        View = &AddCoinCountView(Root(), Place::TopRight({}, 40, 80));
        Run(0.1f);
    }

    // Records every number that the view shows.
    void Watch(float seconds)
    {
        for (; seconds > 0; seconds -= 0.02f)
        {
            Game.Step(0.02);
            const int shown = Counter.CoinsCounterValue();
            EXPECT_LE(shown, Player.CoinsCount);
            if (Seen.empty() || Seen.back() != shown)
                Seen.push_back(shown);
        }
        EXPECT_EQ(Counter.CoinsCounterValue(), Player.CoinsCount);
        EXPECT_EQ(View->GetNode().FindInSubtree<Label>()->Text(), std::to_string(Player.CoinsCount));
        EXPECT_EQ(Pool.FindInUse().size(), 0u);
    }

    PlayerSettings& Player = Get<PlayerSettings>();
    CoinsCounterService& Counter = Get<CoinsCounterService>();
    UIElementsPool& Pool = Get<UIElementsPool>();
    CoinCountView* View;
    std::vector<int> Seen;
};
}

TEST_F(CoinCountViewTest, CountsUpAsCoinsLandAndEndsOnTheBalance)
{
    int hits = 0;
    int ends = 0;
    const auto collect = [&](int amount, int coins)
    {
        Player.CoinsCount = Player.CoinsCount + amount;
        View->CollectCoins({}, {0.3f, 0.3f}, amount, coins, Callback<>([&] { ++ends; }), Callback<>([&] { ++hits; }));
    };
    collect(100, 3);
    Watch(3);
    EXPECT_EQ(Seen, (std::vector<int>{350, 383, 416, 450}));
    EXPECT_EQ(hits, 3);

    // First more coins than can fly, then none that fly.
    collect(100, 40);
    Watch(3);
    EXPECT_EQ(hits, 3 + 25);
    collect(2, 0);
    Watch(3);
    EXPECT_EQ(hits, 3 + 25);
    EXPECT_EQ(ends, 3);
}

TEST_F(CoinCountViewTest, SpendingDuringTheFlightNeverShowsTooMuch)
{
    Player.CoinsCount = 450;
    View->CollectCoins({}, {}, 100, 10);
    Run(0.9f);
    Player.CoinsCount = 130;
    View->PlayCounterAnimation(-320, 0.5f);
    Watch(3);
}

TEST_F(CoinCountViewTest, CoinsComeBackWhenTheirFlightIsBrokenOff)
{
    Player.CoinsCount = 450;
    const Sequence flight = View->CollectCoins({}, {}, 100, 10);
    Run(1);
    flight.Kill();
    EXPECT_EQ(Pool.FindInUse().size(), 0u);
    EXPECT_EQ(Counter.CoinsCounterValue(), 450);

    View->CollectCoins({}, {}, 0, 10);
    Run(1);
    View->GetNode().Destroy();
    Run(2);
    EXPECT_EQ(Pool.FindInUse().size(), 0u);
}

TEST_F(CoinCountViewTest, HidesAfterTheLastCoin)
{
    HideableCoinsCountView& view = AddHideableCoinsCountView(Root(), 80);
    Node& node = view.GetNode();
    view.Show(3);
    Run(0.4f);
    EXPECT_TRUE(node.IsActive());
    EXPECT_EQ(node.Position().X, -40);
    Run(2);
    view.PlayPulseCoinIconAnimation();
    Run(2.9f);
    EXPECT_EQ(node.Position().X, -40);
    Run(0.5f);
    EXPECT_FALSE(node.IsActive());

    // The view is shown again while it is moving out.
    view.Show(3);
    Run(1);
    view.Hide(true);
    Run(0.1f);
    view.Show(3);
    Run(1);
    EXPECT_TRUE(node.IsActive());
    EXPECT_EQ(node.Position().X, -40);
    view.Hide(false);
    Run(0.1f);
    EXPECT_FALSE(node.IsActive());
}

TEST_F(CoinCountViewTest, CoinsFlyToWhereTheCounterSlidesIn)
{
    HideableCoinsCountView& view = AddHideableCoinsCountView(Root(), 80);
    Run(0.02f);
    const Node& icon = view.CoinIconImage().GetNode();
    int arrived = 0;
    const auto hit = [&]
    {
        const Vec2 coin = view.GetNode().FindInSubtree<CoinView>()->GetNode().WorldPosition();
        EXPECT_LT((coin - icon.WorldPosition()).Length(), 1);
        ++arrived;
    };
    for (int i = 1; i <= 2; ++i)
    {
        view.Show();
        view.CollectCoins({}, {}, 0, 1, nullptr, Callback<>(hit));
        Run(6);
        EXPECT_EQ(arrived, i);
        EXPECT_FALSE(view.GetNode().IsActive());
    }
}
