#include "kit/dialogs/DialogsFixture.h"

#include "game/connection/CheckInternetConnectionComponent.h"
#include "game/connection/InternetConnectionNotificationService.h"
#include "game/connection/NoInternetBlockerDialogController.h"
#include "kit/player/PlayerSettings.h"

using ConnectionTest = DialogsFixture;

TEST_F(ConnectionTest, LevelsWaitForAConnectionIfTheyMust)
{
    struct Case
    {
        bool IsEnabled, IsOnline, HasNoAds;
        int StartCheckSec;
        bool IsBlocked;
    };
    auto& service = Get<InternetConnectionNotificationService>();
    Player.Run(20);
    for (const Case& test :
         {Case{true, false, false, 10, true}, Case{false, false, false, 10, false}, Case{true, true, false, 10, false},
          Case{true, false, true, 10, false}, Case{true, false, false, 60, false}})
    {
        service.Config = {test.IsEnabled, test.StartCheckSec, false};
        Get<Device>().IsConnected = test.IsOnline;
        Get<PlayerSettings>().SetNoAds(test.HasNoAds);
        const Task<> check = service.TriggerCheckInternet();
        EXPECT_EQ(check.IsEnded(), !test.IsBlocked);
        EXPECT_EQ(IsOpen<NoInternetBlockerDialogController>(), test.IsBlocked);
        if (!test.IsBlocked)
            continue;
        Player.Run(1);
        Get<Device>().IsConnected = true;
        Player.Tap("Dialog.NoInternetBlocker.Repeat");
        Player.Run(1);
        EXPECT_TRUE(check.IsEnded());
    }
}

TEST_F(ConnectionTest, ThingsAreShownOnlineOrOffline)
{
    Node& root = Player.Game().CurrentStage()->Nodes.Root();
    auto& component = root.AddNode("Contest").Add<CheckInternetConnectionComponent>();
    Node& online = root.AddNode("Online");
    Node& offline = root.AddNode("Offline");
    component.ShowOnline(online);
    component.ShowOffline(offline);
    Player.Run(0.1);
    EXPECT_TRUE(online.IsActive() && !offline.IsActive());

    Get<Device>().IsConnected = false;
    Player.Run(0.5);
    EXPECT_TRUE(component.IsInternetReachable());
    Player.Run(0.6);
    EXPECT_TRUE(!online.IsActive() && offline.IsActive());
}
