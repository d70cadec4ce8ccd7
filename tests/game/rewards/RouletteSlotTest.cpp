#include "base/random/Random.h"
#include "game/rewards/roulette/RouletteController.h"

#include <gtest/gtest.h>

TEST(RouletteSlotTest, SlotsWinAsOftenAsTheirWeightsSay)
{
    struct Case
    {
        std::vector<int> Weights;
        std::array<double, 3> Shares;
    };
    constexpr int billion = 1'000'000'000;
    constexpr int draws = 4000;
    for (const Case& expected : std::vector<Case>{
             {{1, 1, 2}, {0.25, 0.25, 0.5}},
             {{0, 3, 0}, {0, 1, 0}},
             {{1, 0, 1, 100}, {0.5, 0, 0.5}},
             {{1, 3}, {0.25, 0.75, 0}},
             {{2 * billion, billion, billion}, {0.5, 0.25, 0.25}},
             {{0, 0, 0}, {1, 0, 0}},
             {{}, {1, 0, 0}}})
    {
        Random random(7);
        std::array<int, 3> wins{};
        for (int i = 0; i < draws; ++i)
            ++wins.at(size_t(PickRouletteSlot(expected.Weights, wins.size(), random)));
        for (size_t slot = 0; slot < wins.size(); ++slot)
            EXPECT_NEAR(double(wins[slot]) / draws, expected.Shares[slot], expected.Shares[slot] > 0 ? 0.03 : 0)
                << testing::PrintToString(expected.Weights);
    }
}
