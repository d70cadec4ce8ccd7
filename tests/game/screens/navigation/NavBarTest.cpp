#include "game/analytics/RecordedReports.h"
#include "game/cove/MainMenuFixture.h"
#include "game/cove/NavBarToggleTutorials.h"
#include "game/screens/navigation/badges/NotificationProviders.h"
#include "game/screens/navigation/NavBarToggleView.h"
#include "game/screens/router/GameRouterController.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"

using enum NavBarMenuElementType;

namespace
{
class NavBarTest : public MainMenuFixture
{
protected:
    void SetGate(SoftLaunchMechanicType type, bool isOpen)
    {
        Get<SoftLaunchController>().MechanicStatusChangedEvent(type, isOpen);
        Player.Run(0.5);
    }

    void Swipe(float x)
    {
        Player.Drag({{0, 200}, {x, 200}});
        Player.Run(0.5);
    }

    // The page that fills the screen, or nothing when another tab is highlighted.
    std::optional<NavBarMenuElementType> PageInView()
    {
        std::optional<NavBarMenuElementType> seen;
        for (const NavBarTab& tab : NavBarTabs)
        {
            const Node& page = Bar().Page(tab.Type);
            const bool isSeen = page.IsActiveInTree() && std::abs(page.WorldPosition().X) < 1;
            if (isSeen != Bar().GetToggleByType(tab.Type)->IsOn() || (isSeen && seen))
                return {};
            if (isSeen)
                seen = tab.Type;
        }
        return seen;
    }
};
}

TEST_F(NavBarTest, TabsComeAndGoBesideThePageInView)
{
    const int opens = Get<PlayerSettings>().ApplicationOpensCount;
    for (const NavBarMenuElementType type : {Aquariums, Main, Ruvuvovod})
    {
        Player.Tap("NavBar/" + EnumName(type));
        Player.Run(0.5);
        EXPECT_EQ(PageInView(), type);
        SetGate(SoftLaunchMechanicType::Tournament, true);
        EXPECT_EQ(PageInView(), type);
        SetGate(SoftLaunchMechanicType::Tournament, true);
        SetGate(SoftLaunchMechanicType::Crossword, true);
        SetGate(SoftLaunchMechanicType::Leaderboard, true);
        for (const NavBarTab& tab : NavBarTabs)
        {
            Player.Tap("NavBar/" + EnumName(tab.Type));
            Player.Run(0.5);
            EXPECT_EQ(PageInView(), tab.Type);
        }
        // The page that is removed is the visible one.
        SetGate(SoftLaunchMechanicType::Crossword, false);
        EXPECT_EQ(PageInView(), Main);
        SetGate(SoftLaunchMechanicType::Tournament, false);
        EXPECT_EQ(PageInView(), Main);
    }

    // Nothing has started twice.
    EXPECT_EQ(Get<PlayerSettings>().ApplicationOpensCount, opens);
    Player.Tap("SettingsButton");
    Player.Run(1);
    EXPECT_EQ(Get<DialogsManager>().ActiveDialogs().size(), 1u);
}

TEST_F(NavBarTest, TheTabsAreRightWheneverTheRemoteDataCome)
{
    constexpr double never = 1000;
    struct Case
    {
        SoftLaunchMechanicType Closed;
        double Delay;
        size_t Tabs;
    };
    for (const auto& [closed, delay, expectedTabs] : std::initializer_list<Case>{
             {SoftLaunchMechanicType::None, 0, 6},
             {SoftLaunchMechanicType::None, 0.3, 6},
             {SoftLaunchMechanicType::Crossword, 0, 5},
             {SoftLaunchMechanicType::Crossword, 0.3, 5},
             {SoftLaunchMechanicType::None, never, 5}})
    {
        SCOPED_TRACE(EnumName(closed) + " closed, data after " + std::to_string(delay));
        Player.Kill();
        World.Reset(Json::Parse(R"({"server":true})"));
        Player.Start({.Size = {1080, 1920}});
        std::string mechanics;
        for (const SoftLaunchMechanicType type : EnumValues<SoftLaunchMechanicType>())
            if (type != SoftLaunchMechanicType::None)
                mechanics += Format(
                    R"({0}"{1}":{2})", mechanics.empty() ? "" : ",", EnumName(type), type == closed ? "false" : "true");
        auto& cloud = Player.Game().Services().Get<EmbeddedCloudTransport>();
        cloud.Publish("soft_launch_config", R"({"version":"9.1","config":{"mechanics":{)" + mechanics + "}}}");
        cloud.Delay = delay;
        Player.Saved().SetInt("_ApplicationOpensCount", 1);
        while (!Player.Services().TryGet<NavBarController>())
            Player.RunFrame();
        Player.Run(2);
        size_t tabs = 0;
        for (const NavBarTab& tab : NavBarTabs)
        {
            if (!Bar().GetToggleByType(tab.Type)->GetNode().IsActive())
                continue;
            ++tabs;
            Player.Tap("NavBar/" + EnumName(tab.Type));
            Player.Run(0.5);
            EXPECT_EQ(PageInView(), tab.Type);
            // A locked page says at which level it opens.
            const Node* locked = Bar().Page(tab.Type).FindNode("LockedPane");
            if (locked && locked->IsActive())
                EXPECT_TRUE(std::ranges::any_of(
                    locked->FindAllInSubtree<Label>(),
                    [](const Label* label) { return label->Text().find_first_of("123456789") != std::string::npos; }))
                    << EnumName(tab.Type);
        }
        EXPECT_EQ(tabs, expectedTabs);
    }
}

TEST_F(NavBarTest, ASwipeTurnsThePage)
{
    SetGate(SoftLaunchMechanicType::Crossword, false);
    Swipe(-90);
    EXPECT_EQ(PageInView(), Main);
    Swipe(-300);
    EXPECT_EQ(PageInView(), Ruvuvovod);
    Swipe(-300);
    EXPECT_EQ(PageInView(), Ruvuvovod);
    Swipe(300);
    Swipe(300);
    EXPECT_EQ(PageInView(), Aquariums);
    EXPECT_NE(Get<RecordedReports>().FindEvent("tab_bar_swipe"), nullptr);

    Bar().SetOnlyInteractableToggle(Ruvuvovod);
    Swipe(-300);
    EXPECT_ANY_THROW(Player.Tap("NavBar/Main"));
    EXPECT_EQ(PageInView(), Aquariums);
    Bar().SetAllTogglesInteractable();
    Player.Game().Pointer().PressBack();
    Player.Run(0.5);
    EXPECT_EQ(PageInView(), Main);
}

TEST_F(NavBarTest, APageThatSpringsBackKeepsItsMusic)
{
    SetGate(SoftLaunchMechanicType::Crossword, true);
    Player.Tap("NavBar/Dive");
    Player.Run(1);
    for (const std::vector<Vec2>& way : {std::vector<Vec2>{{0, 700}, {-90, 700}}, {{0, 700}, {-90, 700}, {0, 700}}})
    {
        Player.Drag(way);
        Player.Run(1);
        EXPECT_EQ(PageInView(), Dive);
        EXPECT_TRUE(Get<SoundManager>().IsAudible(AudioName::DepthSecretsAmbient));
    }
}

TEST_F(NavBarTest, ALevelLeadsBackToTheTabThatWasChosenMeanwhile)
{
    struct Visits : Component, INavBarActivateListener
    {
        int Count = 0;
        void OnNavBarActivate() override { ++Count; }
    };
    auto& calendar = Bar().Page(Ruvuvovod);
    auto& visits = calendar.AddNode("Visits").Add<Visits>();
    calendar.Find<NavBarFrameRouterController>()->UpdateListeners();
    auto& router = Get<GameRouterController>();
    router.SwitchView(RouterElementType::GameLevel, nullptr, nullptr, false);
    Player.Run(1);
    Bar().SetCurrentActiveFrameType(Ruvuvovod);
    Player.Run(1);
    EXPECT_EQ(visits.Count, 0);
    router.SwitchView(RouterElementType::MainMenu);
    Player.Run(1);
    EXPECT_EQ(PageInView(), Ruvuvovod);
    EXPECT_EQ(visits.Count, 1);
}

TEST_F(NavBarTest, BadgesAreKept)
{
    int changes = 0;
    auto& badge = Get<DiveNotificationProvider>();
    badge.ClearNotifications();
    badge.OnChanged.Add([&](int) { ++changes; });
    badge.AddNotification("energy_full", "Energy is full.");
    badge.AddNotification("energy_full", "Energy is full.");
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(badge.Count(), 1);
    const auto& saved = Player.Saved().Values();
    EXPECT_EQ(
        std::get<std::string>(saved.at("_NavBarNotification_Dive")),
        R"({"_":[{"k":"energy_full","v":"Energy is full."}]})");
    badge.RemoveNotification("energy_full");
    EXPECT_EQ(badge.Count(), INavBarToggleNotificationProvider::None);
    EXPECT_FALSE(saved.contains("_NavBarNotification_Dive"));

    Player.Saved().SetString("_NavBarNotification_Main", R"({"_":[{"k":"a","v":{"b":1}},{"k":"c"}]})");
    EXPECT_EQ(Get<NavBarPlayerSettings>().NavBarNotification(Main).Get().Keys(), (std::vector<std::string>{"a", "c"}));

    // The aquarium has no badge while it is locked, and none for a count of 0.
    auto& aquarium = Get<AquariumNotificationProvider>();
    aquarium.AddNotification("", "3");
    EXPECT_EQ(aquarium.Count(), INavBarToggleNotificationProvider::None);
    Get<PlayerSettings>().IsGameElementUnLock("Aquarium") = true;
    aquarium.AddNotification("", "3");
    EXPECT_EQ(aquarium.Count(), 3);
    aquarium.AddNotification("", "0");
    EXPECT_EQ(aquarium.Count(), INavBarToggleNotificationProvider::None);
}

// A player who has seen it in another language gets the next tutorial instead.
TEST_F(NavBarTest, TheTournamentIsIntroducedOnce)
{
    auto& tutorial =
        *Bar().GetToggleByType(Tournament)->GetNode().FindInSubtree<NavBarTournamentToggleTutorialActivator>();
    EXPECT_TRUE(tutorial.ShowTutorial({}));
    tutorial.OnConfirmTutorial();
    Get<TournamentPlayerSettings>().IsTutorialShown = true;
    EXPECT_FALSE(tutorial.ShowTutorial({}));
    EXPECT_TRUE(Get<GameRouterController>().IsBackAvailable());
}

TEST_F(NavBarTest, TheDiveIsIntroducedWithADialog)
{
    SetGate(SoftLaunchMechanicType::Crossword, true);
    auto& tutorial = *Bar().GetToggleByType(Dive)->GetNode().FindInSubtree<NavBarDiveToggleTutorialActivator>();
    int confirmed = 0;
    EXPECT_FALSE(tutorial.ShowTutorial(Callback<bool>([&](bool) { ++confirmed; })));
    Player.Run(1);
    EXPECT_TRUE(JourneyPlayer::IsVisible(Player.Find("DepthSecretsNewGameModeDialogController")));
    EXPECT_FALSE(JourneyPlayer::IsVisible(Player.Find("TutorialCursor")));
    Player.Game().Pointer().PressBack();
    Player.Run(1);
    EXPECT_TRUE(JourneyPlayer::IsVisible(Player.Find("TutorialCursor")));
    EXPECT_ANY_THROW(Player.Tap("NavBar/Main"));
    Player.Tap("NavBar/Dive");
    Player.Run(1);
    EXPECT_EQ(confirmed, 1);
    Player.Tap("NavBar/Main");
}

TEST_F(NavBarTest, ACountdownThatHasEndedGoes)
{
    struct Countdown : Object, ITimerController
    {
        int TotalSeconds() const override { return Seconds; }
        bool IsUpdateTimer() const override { return true; }
        int Seconds = 5;
    } countdown;
    Node& tab = Bar().GetToggleByType(Main)->GetNode();
    tab.Find<NavBarToggleView>()->SetTimer(countdown);
    EXPECT_TRUE(tab.FindNode("Timer")->IsActive());
    countdown.Seconds = 0;
    countdown.OnTimerEnd();
    Player.Run(0.1);
    EXPECT_FALSE(tab.FindNode("Timer")->IsActive());
}
