#include "game/rewards/chests/RewardChestMechanicController.h"

#include "app/journeys/JourneyWorld.h"
#include "engine/drawing/pictures/Image.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/rewards/screen/content/RewardItemView.h"
#include "game/tournament/page/TournamentPrizeRewardContentScreenView.h"
#include "kit/player/PlayerSettings.h"

#include <gtest/gtest.h>

namespace
{
class RewardScreenTest : public testing::Test
{
protected:
    using enum ContainerItemType;

    RewardScreenTest()
    {
        ExceptionLog::Clear();
        Player.Start({});
        Player.Run(6);
    }
    ~RewardScreenTest() override { EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>()); }

    template <class T>
    RewardScreenController& Show(const std::string& id, const RewardEntries& reward, bool isOpenInstant = true)
    {
        auto& screen = Player.Services().Get<RewardChestMechanicController>().GetRewardScreen<T>(
            std::make_shared<RewardChestConfigProxy>(
                id, GetBonusType::RewardedVideo, PaymentConfigs(), PaymentConfigs(), reward),
            CurrencySourceType::Meta, RewardedPlacements::None);
        screen.ShowScreen({0, -400}, CurrencySourceType::Meta, CurrencyMonetizationType::Free, isOpenInstant);
        return screen;
    }

    void Collect()
    {
        Player.Tap("RewardScreen/CollectButton");
        Player.Run(4);
    }

    int Balance() { return Player.Services().Get<PlayerSettings>().CoinsCount; }
    std::string Prize() { return Player.Find("CentralImage").Find<Image>()->PictureName(); }
    bool IsShown() { return !Player.Find("RewardScreens").Children().empty(); }

    JourneyWorld World;
    JourneyPlayer Player{World};
};
}

TEST_F(RewardScreenTest, WhatCannotBeShownIsPaidAllTheSame)
{
    const RewardEntries reward{{Deleted_SpinsCoins, 1}, {Hint_1, 40}, {Hint_2, 1}, {Hint_3, 1}, {Hint_4, 1}, {Spins, 1},
                               {SpinsPurchased, 1},     {Coins, 4}};
    Show<ChestRewardContentScreenView>("full", reward);
    EXPECT_EQ(Balance(), 354);

    Player.Run(2);
    EXPECT_EQ(Player.Find("RewardScreens").FindAllInSubtree<RewardItemView>().size(), 6u);
    Collect();
    EXPECT_FALSE(IsShown());
    EXPECT_EQ(Balance(), 354);
    EXPECT_EQ(Player.Services().Get<InventoryController>().GetItemAmount(ItemType::Hint1), 40);
}

TEST_F(RewardScreenTest, OneScreenOpensTheNextAsItHides)
{
    int hidden = 0;
    Show<ShopGiftContentScreenView>("gift_shell", {{Coins, 10}}, false)
        .OnHide.Add(
            [&]
            {
                ++hidden;
                Show<TournamentPrizeRewardContentScreenView>("league", {{Coins, 20}}).OnHide.Add([&] { hidden += 10; });
            });
    Player.Run(5);
    EXPECT_EQ(Prize(), "items/gift-shell");
    Player.Tap("RewardScreen/Prize");
    Player.Run(2);
    EXPECT_EQ(Prize(), "items/gift-shell-open");

    Collect();
    EXPECT_EQ(hidden, 1);
    Player.Game().Pointer().PressBack();
    Player.Run(2);
    EXPECT_TRUE(JourneyPlayer::IsVisible(Player.Find("Wheel")));
    Collect();
    EXPECT_EQ(hidden, 11);
    EXPECT_EQ(Balance(), 380);
}

TEST_F(RewardScreenTest, KindsStartInARowRoundTheirSource)
{
    const auto& bag = Player.Services().Get<HideableInventoryButtonView>();
    EXPECT_EQ(
        bag.GenerateSpawnPositionsInLine({}, {}, 1, {0, 2, 0, 0, 1}), (std::vector<Vec2>{{-50, 0}, {-50, 0}, {50, 0}}));
    EXPECT_EQ(bag.GenerateSpawnPositions({}, {1, 1}, 40).size(), 25u);
}
