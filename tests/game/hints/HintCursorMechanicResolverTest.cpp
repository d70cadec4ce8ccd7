#include "game/hints/hand/HintCursorMechanicResolver.h"

#include "game/hints/offers/RewardedVideoHintController.h"
#include "game/hints/usage/HintUsageResolver.h"
#include "game/rewards/inventory/InventoryController.h"

#include <gtest/gtest.h>

namespace
{
// Helpers are named by their digits, the video by "v".
struct StuckPlayer : IInventoryController, IHintStrategiesService, IRewardedVideoHintController
{
    StuckPlayer(std::string unlocked, std::string held) : Unlocked(std::move(unlocked)), Held(std::move(held)) {}

    static char SignOf(HintType type) { return type == HintType::ByRewardVideo ? 'v' : EnumName(type).back(); }

    int GetItemAmount(ItemType type) const override { return int(std::ranges::count(Held, EnumName(type).back())); }
    int GetHintCost(HintType type) const override { return 35 * (SignOf(type) - '0'); }
    bool IsHintUnlocked(HintType type) const override { return std::ranges::count(Unlocked, SignOf(type)) > 0; }
    bool IsRewardedHintAvailable() const override { return true; }

    std::string Unlocked;
    std::string Held;
};
}

TEST(HintCursorMechanicResolverTest, TheHandPointsAtTheMostSuitableAvailableHelper)
{
    const struct
    {
        const char* Unlocked;
        const char* Held;
        int Coins;
        int Words;
        HintType Target;
    } cases[] = {
        {"123", "123", 0, 1, HintType::Hint1}, {"123", "123", 0, 3, HintType::Hint2},
        {"123", "123", 0, 6, HintType::Hint3}, {"123", "3", 500, 2, HintType::Hint3},
        {"123", "13", 0, 2, HintType::Hint1},  {"123", "23", 0, 1, HintType::Hint2},
        {"123", "", 70, 6, HintType::Hint2},   {"1", "3", 500, 6, HintType::Hint1},
        {"123", "", 0, 2, HintType::Hint2},    {"123v", "", 0, 2, HintType::ByRewardVideo},
        {"123v", "", 35, 2, HintType::Hint1},  {"", "1", 500, 2, HintType::None},
    };
    for (const auto& c : cases)
    {
        const StuckPlayer player(c.Unlocked, c.Held);
        EXPECT_EQ(HintCursorMechanicResolver(player, player, player).DefineTargetHint(c.Coins, c.Words), c.Target)
            << c.Unlocked << " " << c.Held << " " << c.Coins << " " << c.Words;
    }
}
