#include "app/composition/Composition.h"

#include "game/analytics/HeardReports.h"
#include "game/consent/ConsentManager.h"
#include "game/notifications/NotificationPermissionRequester.h"
#include "game/rewards/RewardChestMechanicController.h"
#include "kit/config/ConfigurationFixture.h"

namespace
{
class RoomsTest : public ConfigurationFixture
{
protected:
    RoomsTest()
    {
        Install();
        Get<HeardReports>();
    }
};
}

TEST_F(RoomsTest, AllOfThemCanBeCreated)
{
    Services->CreateAll();
}

// The start of the game waits for these answers without a time limit.
TEST_F(RoomsTest, AnswersComeInALaterFrame)
{
    const Task<> consent = Get<ConsentManager>().Request();
    const Task<> permission = Get<INotificationPermissionRequester>().RequestPermission();
    EXPECT_FALSE(consent.IsEnded() || permission.IsEnded());
    Step();
    Step();
    EXPECT_TRUE(consent.IsEnded() && permission.IsEnded());
    EXPECT_EQ(Get<ConsentManager>().ConsentStatus(), TypeConsentStatus::NotRequired);
    EXPECT_TRUE(Get<INotificationPermissionRequester>().IsNotificationsAllowed());
}

TEST_F(RoomsTest, AChestPaysBeforeItIsShown)
{
    const RewardChestConfig chest{
        "words",
        GetBonusType::RewardedVideo,
        {{RewardSlotType::Main, {{ContainerItemType::Coins, {30, 40}}}},
         {RewardSlotType::Bonus, {{ContainerItemType::Coins, {500}}}}}};
    Services->Bind<RewardChestMechanicController>();
    auto& screen = Get<RewardChestMechanicController>().GetRewardScreenInSequence(
        chest, CurrencySourceType::Core, RewardedPlacements::RewardChestInBonusWords);
    int hidden = 0;
    screen.OnHide.Add([&] { ++hidden; });

    screen.ShowScreen({}, CurrencySourceType::Core, CurrencyMonetizationType::Free, true, {});
    EXPECT_EQ(Get<PlayerSettings>().CoinsCount, 30);
    EXPECT_EQ(Get<HeardReports>().FindEvent("coins_change")->Parameters.At("source"), "reward_chest_words");
    EXPECT_EQ(hidden, 0);
    Step();
    Step();
    EXPECT_EQ(hidden, 1);
}
