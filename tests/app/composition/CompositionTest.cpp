#include "app/journeys/JourneyWorld.h"
#include "base/log/ExceptionLog.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/daily/DailyTab.h"
#include "game/dive/DepthSecretsMechanicResolver.h"
#include "game/dive/energy/DiveTimerProvider.h"
#include "game/events/machine/EventMechanicResolvers.h"
#include "game/screens/navigation/badges/NotificationProviders.h"
#include "game/screens/navigation/badges/TimerProviders.h"
#include "game/screens/router/GameRouterController.h"
#include "game/tournament/TournamentMechanicResolver.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/DialogsManager.h"

#include <gtest/gtest.h>

namespace
{
// The complete game after the splash screen.
class CompositionTest : public testing::Test
{
protected:
    CompositionTest()
    {
        ExceptionLog::Clear();
        _player.Start({});
        _player.Run(3);
    }
    ~CompositionTest() override { EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>()); }

    Container& GameServices() { return _player.Game().Services(); }
    Container& SceneServices() { return _player.Services(); }

    // A request for all services of this kind must return these, in this order.
    template <class Interface, class... Classes>
    void ExpectAll()
    {
        EXPECT_EQ(SceneServices().GetAll<Interface>(), (std::vector<Interface*>{&SceneServices().Get<Classes>()...}));
    }

private:
    JourneyWorld _world;
    JourneyPlayer _player{_world};
};
}

TEST_F(CompositionTest, EveryServiceCanBeCreated)
{
    ASSERT_TRUE(SceneServices().TryGet<GameRouterController>());
    GameServices().CreateAll();
    SceneServices().CreateAll();
}

TEST_F(CompositionTest, ListsKeepTheirOrder)
{
    ExpectAll<
        INavBarToggleNotificationProvider, TournamentNotificationProvider, AquariumNotificationProvider,
        MainNotificationProvider, RuvuvovodNotificationProvider, DiveNotificationProvider>();
    ExpectAll<
        INavBarToggleTimerProvider, TournamentTimerProvider, AquariumTimerProvider, MainTimerProvider,
        RuvuvovodTimerProvider, DiveTimerProvider>();
    ExpectAll<
        ISoftLaunchMechanicResolver, CustomEventMechanicResolver, MarathonEventMechanicResolver,
        DepthSecretsMechanicResolver, LeaderboardMechanicResolver, TournamentMechanicResolver>();
}
