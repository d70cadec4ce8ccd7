#include "game/app/Neighbours.h"

#include "base/container/Container.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "game/consent/ConsentManager.h"
#include "game/notifications/NotificationPermissionRequester.h"
#include "game/player/PlayerSettings.h"
#include "game/rewards/RewardChestMechanicController.h"
#include "services/consent/LocalConsent.h"

#include <gtest/gtest.h>

namespace
{
class NeighboursTest : public testing::Test
{
protected:
    NeighboursTest()
    {
        _container.BindInstance(_preferences);
        _container.BindInstance(_packs);
        _container.Bind<PlayerSettings>();
        _container.Bind<LocalConsentForm, IConsentForm>();
        _container.Bind<LocalNotificationPermission, INotificationPermission>();
        InstallNeighbours(_container);
    }

    void RunFrame()
    {
        _clocks.BeginFrame(0.02);
        _queues.RunEarlyUpdate();
        _queues.RunPostedWork();
        _queues.RunEndOfFrame();
    }

    ManualClock _machine;
    Clocks _clocks{_machine};
    FrameQueues _queues{_clocks, 0};
    Preferences _preferences;
    PacksConfig _packs{{{10}}};
    Container _container{"Test"};
};
}

TEST_F(NeighboursTest, AllOfThemCanBeCreated)
{
    _container.CreateAll();
}

// The start of the game waits for these answers without a time limit.
TEST_F(NeighboursTest, AnswersComeInALaterFrame)
{
    const Task<> consent = _container.Get<ConsentManager>().Request();
    const Task<> permission = _container.Get<INotificationPermissionRequester>().RequestPermission();
    EXPECT_FALSE(consent.IsEnded() || permission.IsEnded());
    RunFrame();
    RunFrame();
    EXPECT_TRUE(consent.IsEnded() && permission.IsEnded());
    EXPECT_EQ(_container.Get<ConsentManager>().ConsentStatus(), TypeConsentStatus::NotRequired);
    EXPECT_TRUE(_container.Get<INotificationPermissionRequester>().IsNotificationsAllowed());
}

TEST_F(NeighboursTest, AChestPaysBeforeItIsShown)
{
    const RewardChestConfig chest{
        "words",
        GetBonusType::RewardedVideo,
        {{RewardSlotType::Main, {{ContainerItemType::Coins, {30, 40}}}},
         {RewardSlotType::Bonus, {{ContainerItemType::Coins, {500}}}}}};
    auto& screen = _container.Get<RewardChestMechanicController>().GetRewardScreenInSequence(
        chest, CurrencySourceType::Core, RewardedPlacements::RewardChestInBonusWords);
    int hidden = 0;
    screen.OnHide.Add([&] { ++hidden; });

    screen.ShowScreen({}, CurrencySourceType::Core, CurrencyMonetizationType::Free, true, {});
    EXPECT_EQ(_container.Get<PlayerSettings>().CoinsCount, 30);
    EXPECT_EQ(_container.Get<AppAnalytics>().FindEvent("coins_change")->Parameters.At("source"), "reward_chest_words");
    EXPECT_EQ(hidden, 0);
    RunFrame();
    RunFrame();
    EXPECT_EQ(hidden, 1);
}
