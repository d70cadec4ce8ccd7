#include "app/composition/Composition.h"

#include "game/analytics/HeardReports.h"
#include "game/consent/ConsentManager.h"
#include "game/notifications/NotificationPermissionRequester.h"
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
