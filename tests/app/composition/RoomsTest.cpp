#include "app/journeys/JourneyWorld.h"
#include "engine/app/App.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/consent/ConsentManager.h"
#include "game/notifications/NotificationPermissionRequester.h"

#include <gtest/gtest.h>

namespace
{
// The game before it has a main scene.
class RoomsTest : public testing::Test
{
protected:
    RoomsTest() { Player.Start({}); }
    Container& Services() { return Player.Game().Services(); }

    JourneyWorld World;
    JourneyPlayer Player{World};
};
}

TEST_F(RoomsTest, AllOfThemCanBeCreated)
{
    Services().CreateAll();
}

// The start of the game waits for these answers without a time limit.
TEST_F(RoomsTest, AnswersComeInALaterFrame)
{
    auto& permissions = Services().Get<INotificationPermissionRequester>();
    const Task<> consent = Services().Get<ConsentManager>().Request();
    const Task<> permission = permissions.RequestPermission();
    EXPECT_FALSE(consent.IsEnded() || permission.IsEnded());
    Player.RunFrame();
    Player.RunFrame();
    EXPECT_TRUE(consent.IsEnded() && permission.IsEnded());
    EXPECT_EQ(Services().Get<ConsentManager>().ConsentStatus(), TypeConsentStatus::NotRequired);
    EXPECT_TRUE(permissions.IsNotificationsAllowed());
}
