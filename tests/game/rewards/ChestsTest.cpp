#include "engine/drawing/text/Label.h"
#include "game/rewards/calendar/CalendarMonthProgressController.h"
#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/rewards/chests/RewardHelper.h"
#include "game/rewards/chests/RewardPlayerSettings.h"
#include "game/rewards/screen/BonusOfferCard.h"
#include "game/rewards/screen/ConfirmationRules.h"
#include "kit/config/ConfigurationFixture.h"

#include <set>

namespace
{
class ChestsTest : public ConfigurationFixture
{
protected:
    using enum ContainerItemType;
    using enum RewardSlotType;

    ChestsTest()
    {
        Start();
        Steps(20);
    }

    // A chest with this many bonus entries.
    static RewardChestConfigProxy ChestOf(GetBonusType type, size_t bonusCount)
    {
        const PaymentConfigs price{{PaymentConfigType::Current, {}}};
        return {"chest", type, price, price, RewardEntries(bonusCount, {Coins, 1, true})};
    }
};
}

TEST_F(ChestsTest, SlotsAreChosenAddedUpAndKeptApart)
{
    const RewardChestConfig config{
        .Reward = {
            {Bonus, {{Coins, {30}}}},
            {Main, {{Coins, {50}}}},
            {Main, {{Nothing, {9}}}},
            {Main, {}},
            {Main, {{Hint_1, {4}}}},
            {Main, {{Hint_2, {1}}}}}};
    Get<PlayerSettings>().IsGameElementUnLock("Crab") = true;
    RewardChestConfigProxy chest(config, Get<RewardHelper>());
    // The sea horse is still locked: coins take its place.
    EXPECT_EQ(chest.GetReward(), (RewardEntries{{Coins, 70, false}, {Hint_2, 1, false}, {Coins, 30, true}}));

    chest.Filter([](const RewardEntry& entry) { return !entry.IsBonus; });
    EXPECT_EQ(chest.GetReward().size(), 2u);
    EXPECT_EQ(chest.GetShopGoods(Bonus), (GoodsMap{{Coins, 30}}));
}

TEST_F(ChestsTest, ASeedAlwaysGivesTheSameContentAndAllOutcomesOccur)
{
    const std::vector<RewardSlot> slots{{Main, {{Coins, {10, 15, 20}}, {SpinsPurchased, {1}}}}};
    const RewardHelper& helper = Get<RewardHelper>();
    const Random::State before = Dice.GetState();
    std::set<int> amounts;
    for (int seed = 0; seed < 60; ++seed)
    {
        EXPECT_EQ(helper.GenerateReward(seed, slots), helper.GenerateReward(seed, slots));
        amounts.insert(helper.GenerateReward(seed, slots).at(0).Amount);
    }
    EXPECT_EQ(amounts, (std::set{1, 10, 15, 20}));
    EXPECT_EQ(Dice.GetState(), before);
}

TEST_F(ChestsTest, TheBonusIsOfferedAgainByTheRules)
{
    using enum GetBonusType;
    const struct
    {
        GetBonusType Type;
        size_t BonusCount;
        int Shown;
        int AfterPurchase;
        bool PaidInFull;
        bool PaidLess;
        bool IsOffered;
    } cases[] = {
        {RewardedVideo, 0, 9, -2, false, false, false},
        {RewardedVideo, 1, 9, -2, false, false, false},
        {RewardedVideo, 2, 4, -2, false, false, false},
        {RewardedVideo, 2, 5, -1, false, false, true},
        {RewardedVideo, 4, 1, -2, false, false, true},
        {InApp, 2, 2, -2, false, true, false},
        {InApp, 2, 3, -2, false, true, true},
        {InApp, 4, 9, -1, false, true, false},
        {InApp, 4, 0, -1, true, false, true},
        {InApp, 4, 2, 2, false, true, false},
        {InApp, 1, 3, 2, false, true, true},
        {InApp, 4, 0, 2, true, false, true},
    };
    auto& settings = Get<RewardPlayerSettings>();
    for (int row = 0; const auto& c : cases)
    {
        const RewardChestMechanicConfig config{
            .ConfirmationAlwaysMinCount = 4,
            .ConfirmationNeverMaxCount = 1,
            .RewardedVideoConfirmationInterval = 5,
            .InAppConfirmationInterval = 3,
            .ShowInAppAfterOfferPurchaseInterval = c.AfterPurchase};
        settings.RewardChestInAppShowNumber = c.Type == InApp ? c.Shown : 0;
        settings.RewardChestRewardedShowNumber = c.Type == InApp ? 0 : c.Shown;
        settings.IsInAppPurchased = c.PaidInFull;
        settings.WasLastInAppChestPurchasingDiscounted = c.PaidLess;
        EXPECT_EQ(ShouldOfferBonusAgain(ChestOf(c.Type, c.BonusCount), config, settings), c.IsOffered) << row++;
    }
}

TEST(ChestNumbersTest, DiscountsAndTheMonthsBar)
{
    EXPECT_EQ(RewardChestPurchaseButtonView::RoundDiscount(0.625f), 60);
    EXPECT_EQ(RewardChestPurchaseButtonView::RoundDiscount(0.675f), 70);

    const auto bar = CalendarMonthProgressController::CalculateProgressValue;
    EXPECT_FLOAT_EQ(bar(6, {7, 14, 21, 28}), 6.f / 7 * 0.25f);
    EXPECT_FLOAT_EQ(bar(6, {2, 10}), 0.75f);
    EXPECT_FLOAT_EQ(bar(30, {7, 14, 21, 28}), 1);
    EXPECT_FLOAT_EQ(bar(3, {}), 0);
}
