#include "kit/dialogs/DialogsFixture.h"

#include "game/cove/MainMenuDialogs.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/events/machine/EventMachineController.h"
#include "game/events/machine/EventMachineModelSourcePrefs.h"
#include "game/placements/CustomDialogPlacementController.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"

namespace
{
// Adds a regatta that ended an hour ago, so that its dialog is due.
void EndRegatta(Container& services)
{
    const DateTime end = services.Get<MyDtTime>().Now().AddHours(-1);
    const auto event = std::make_shared<EventMachineEvent>();
    event->EventMechanicType = EventMechanicType::FakeContest;
    event->EventMachineMechanicType = EventMachineMechanicType::FakeContest;
    event->EventState = EventMachineEventState::PostTime;
    event->MainDuration = {end.AddHours(-54), end};
    event->PostTimeDuration = TimeSpan::FromHours(72);
    services.Get<IEventMachineModelSource>().GetModel().AddActiveEvent(event);
    services.Get<EventMachineController>().InitializeEventMachine();
    services.Get<EventMachineController>().UpdateEvents(EventMachineEventMechanicType::Event);
}

class QueuesTest : public DialogsFixture
{
protected:
    QueuesTest()
    {
        Get<FirebaseProvider>().CheckAndFixDependencies();
        Player.Run(1);
    }

    DialogsQueueController& Queue() { return Get<DialogsQueueController>(); }

    // Opens the main menu and closes every dialog that opens. Returns their names in order.
    std::string CollectMenuDialogs()
    {
        std::string names;
        Get<MainMenuDialogs>().InitMainMenuDialogs();
        while (BaseDialogController* dialog = Dialogs().LastDialog())
        {
            EXPECT_EQ(Dialogs().ActiveDialogs().size(), 1);
            names += dialog->GetNode().Name() + " ";
            Player.Run(1);
            PressBack();
        }
        return names;
    }

    void SetDocument(const std::string& key, const std::string& config)
    {
        auto& cloud = Get<EmbeddedCloudTransport>();
        cloud.Publish(key, R"({"version":"9.)" + std::to_string(++_version) + R"(","config":)" + config + "}");
        Player.Run(1);
    }

private:
    int _version = 0;
};
}

TEST_F(QueuesTest, AllDueDialogsOpenOnce)
{
    Get<PlayerSettings>().IsGameElementUnLock("Ruvuvovod") = true;
    Get<DailyLevelPlayerSettings>().LastMonth = "2020-01";
    EXPECT_EQ(CollectMenuDialogs(), "RuvuvovodUpdateDialogController ");

    EXPECT_EQ(CollectMenuDialogs(), "");

    Get<DailyLevelPlayerSettings>().LastMonth = "2020-01";
    Get<DailySessionCounterService>().OnDateChanged(1, 1);
    EXPECT_EQ(CollectMenuDialogs(), "RuvuvovodUpdateDialogController ");
}

// The whole game, as it greets a player who comes back from the first level.
TEST(MainMenuGreetingTest, DialogsComeOneByOneAndBeforeTutorials)
{
    JourneyWorld world;
    JourneyPlayer player(world);
    player.Start({.Size = {540, 960}});
    auto& cloud = player.Game().Services().Get<EmbeddedCloudTransport>();
    cloud.Publish("main_menu_dialogs", R"({"version":"9.1","config":["PiggyBank"]})");
    cloud.Publish("dialogs_placements_config", R"({"version":"9.1","config":
        {"MainScreen":[{"Id":"ActivityDialog","Condition":""}]}})");
    player.Run(8);
    Container& services = player.Services();
    services.Get<PlayerSettings>().IsGameElementUnLock("MoneyBox") = true;
    services.Get<MoneyBoxController>().SetStoredCoins(300);
    EndRegatta(services);
    int tutorials = 0;

    // Presses the back key until nothing is open. Returns the names of the dialogs in order.
    const auto collectDialogs = [&]
    {
        std::string names;
        const auto& dialogs = services.Get<DialogsManager>();
        do
        {
            player.Game().Pointer().PressBack();
            player.Run(2);
            EXPECT_LE(dialogs.ActiveDialogs().size(), 1u);
            if (const BaseDialogController* dialog = dialogs.LastDialog())
                names += dialog->GetNode().Name() + " ";
        } while (dialogs.IsExistDialogs());
        return names;
    };
    const auto tutorial = [&]
    {
        EXPECT_FALSE(services.Get<DialogsManager>().IsExistDialogs());
        return ++tutorials == 0;
    };
    services.Get<TutorialsController>().AddTutorial(ShowTutorialEventType::OnMainMenuEnable, 1, tutorial, false);
    EXPECT_EQ(collectDialogs(), "FakeContestDialogController ActivitiesDialogController MoneyBoxDialogController ");
    EXPECT_EQ(tutorials, 1);
    player.Tap("PlayButton");
    player.Run(4);
    EXPECT_EQ(collectDialogs(), "ActivitiesDialogController ");
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}

TEST_F(QueuesTest, EachSessionOfADayHasItsOwnDialog)
{
    SetDocument("main_menu_dialogs", R"(["RewardRoad", "RuvuvovodUpdate"])");
    Get<PlayerSettings>().IsGameElementUnLock("Ruvuvovod") = true;
    for (const char* expected : {"", "RuvuvovodUpdateDialogController ", "", "RuvuvovodUpdateDialogController "})
    {
        Get<DailyLevelPlayerSettings>().LastMonth = "2020-01";
        EXPECT_EQ(CollectMenuDialogs(), expected);
        Get<SessionPlayerSettings>().TodayStartSessionCount += 1;
        Get<DailySessionCounterService>().OnDateChanged(1, 1);
    }
    SetDocument("main_menu_dialogs", "[]");
    EXPECT_EQ(CollectMenuDialogs(), "");
}

TEST_F(QueuesTest, DialogsWithHighPriorityComeFirst)
{
    struct Shop : Object
    {
        void ShowNothing() { Text += "nothing "; }
        void Fail()
        {
            Text += "fault ";
            throw std::runtime_error("a dialog that cannot open");
        }
        void OnShown(DialogsPlacement placement) { Text += EnumName(placement); }
        std::string Text;
    } shop;
    Queue().AddDialog(DialogsPlacement::MainMenu, &shop, &Shop::ShowNothing);
    Queue().OnDialogsShown.Add(&shop, &Shop::OnShown);
    // The main menu is open, so dialogs for the game screen have to wait.
    Queue().AddDialog(DialogsPlacement::MainGame, &shop, &Shop::ShowNothing);
    Queue().ShowNextDialog(DialogsPlacement::MainGame);

    Open<FirstDialog>();
    Queue().AddDialogWithHighPriority(DialogsPlacement::MainMenu, &shop, &Shop::Fail);
    {
        const InputController::Hold moving(Get<InputController>());
        Dialogs().CloseAllDialogsImmediately<FirstDialog>();
        Player.Run(1);
        EXPECT_EQ(shop.Text, "") << "it opens while the screen moves";
    }
    Player.Run(0.1);
    EXPECT_EQ(shop.Text, "fault nothing MainMenu");
    EXPECT_EQ(ExceptionLog::Entries().size(), 1);
    ExceptionLog::Clear();
    Queue().ShowNextDialog(DialogsPlacement::MainMenu);
    EXPECT_EQ(shop.Text, "fault nothing MainMenu");
    EXPECT_TRUE(Queue().HasAvailableDialogs(DialogsPlacement::MainGame));
}

TEST_F(QueuesTest, AConditionOpensADialog)
{
    auto& placements = Get<CustomDialogPlacementController>();
    SetDocument("dialogs_placements_config", R"({
        "MainScreen": [
            {"Id": "ActivityDialog", "Condition": "[CoinsCount] >< 5"},
            {"Id": "ActivityDialog", "Condition": "[CoinsCount] == 'many'"},
            {"Id": "SaveProgressDialog", "Condition": "[PreviousPlacement] == 'GameScreen'"},
            {"Id": "WelcomeGiftDialog", "Condition":
                "[IsDialogShown:WelcomeGiftDialog] == false && [DialogShowInterval:WelcomeGiftDialog] > 1000"}],
        "Moon": [{"Id": "ActivityDialog", "Condition": ""}]})");
    EXPECT_EQ(ExceptionLog::Entries().size(), 1) << "the wrong operator";
    const auto trigger = [&](DialogPlacementType placement)
    {
        BaseDialogController* dialog = placements.TriggerAndMemorizePlacement(placement);
        const std::string name = dialog ? dialog->GetNode().Name() : "";
        Player.Run(1);
        PressBack();
        return name;
    };
    EXPECT_EQ(trigger(DialogPlacementType::MainScreen), "WelcomeGiftDialogController");
    EXPECT_EQ(trigger(DialogPlacementType::MainScreen), "");
    EXPECT_EQ(trigger(DialogPlacementType::GameScreen), "");
    EXPECT_EQ(trigger(DialogPlacementType::MainScreen), "FirestoreSyncDialogController");
    ExceptionLog::Clear();

    auto& arguments = Get<DialogPlacementsArgumentCollector>();
    const ConditionArguments values =
        arguments.GetArguments({"PlacementShown:MainScreen", "DialogShowInterval:WelcomeGiftDialog", "Weather"});
    EXPECT_EQ(values.Count(), 2);
    EXPECT_EQ(values.At("PlacementShown:MainScreen"), ConditionValue(true));
    EXPECT_EQ(values.At("DialogShowInterval:WelcomeGiftDialog"), ConditionValue(0));
}
