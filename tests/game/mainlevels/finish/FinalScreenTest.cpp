#include "engine/controls/Button.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/levels/LevelInfoFactory.h"
#include "game/mainlevels/finish/InfinityLevelsInfoDialogController.h"
#include "game/mainlevels/finish/PackProgress.h"
#include "game/mainlevels/finish/ReplayDailyLevelElementView.h"
#include "game/mainlevels/MainGameController.h"
#include "game/play/PlayFixture.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PacksConfig.h"
#include "kit/time/MyDtTime.h"
#include "kit/widgets/pools/UIElementsPool.h"

namespace
{
class FinalScreenTest : public PlayFixture
{
protected:
    void Complete(int level)
    {
        Player().TotalLevelId = level;
        OpenLevel();
        for (const std::string& word : std::vector(Words()))
            Select(word);
    }

    Node& Find(const std::string& name) { return *Game->CurrentStage()->Nodes.Root().FindNode("FinalScreen/" + name); }
    bool Shows(const std::string& name, const std::string& picture)
    {
        const auto images = Find(name).FindAllInSubtree<Image>();
        return std::any_of(
            images.begin(), images.end(), [&](const auto& image) { return image->PictureName() == picture; });
    }
    std::string Text(const std::string& name) { return Find(name).FindInSubtree<Label>()->Text(); }
};
}

TEST(PackProgressTest, AllPlacesOfAPack)
{
    const PacksConfig packs({{10, "", {}}, {20, "", {}}});
    struct Case
    {
        int NextLevel;
        bool IsPackComplete;
        int PackId;
        int LevelsDone;
        int EndlessLevels;
        float Start;
    };
    for (const Case& expected : std::vector<Case>{
             {1, false, 0, 1, 0, 0},
             {9, false, 0, 9, 0, 0.8f},
             {10, true, 0, 10, 0, 0.9f},
             {12, false, 1, 2, 0, 0.05f},
             {29, false, 1, 19, 0, 0.9f},
             {30, false, 1, 20, 1, 0},
             {41, false, 1, 31, 12, 0}})
    {
        const PackProgress progress = PackProgress::BeforeLevel(packs, expected.NextLevel, expected.IsPackComplete);
        EXPECT_EQ(progress.PackId, expected.PackId);
        EXPECT_EQ(progress.LevelsDone, expected.LevelsDone);
        EXPECT_EQ(progress.EndlessLevels, expected.EndlessLevels);
        EXPECT_FLOAT_EQ(progress.Start(), expected.Start);
    }
}

TEST_F(FinalScreenTest, TwoQuickTapsPayOnceForAnotherTry)
{
    Node& node = Game->CurrentStage()->Nodes.Root().AddNode("Replay");
    auto& price = node.Add<Label>();
    auto& button = node.Add<Button>();
    auto& view = node.Add<ReplayDailyLevelElementView>(price, button);
    Run(0.02);
    int payments = 0;
    view.Setup(150, [&payments] { ++payments; });
    EXPECT_EQ(price.Text(), "150");
    button.Click();
    button.Click();
    EXPECT_EQ(payments, 1);
    view.OnUpdate(1.5f);
    button.Click();
    EXPECT_EQ(payments, 2);
}

TEST_F(FinalScreenTest, TheButtonWorksOnceTheScreenIsComplete)
{
    Get<PlayerProgressSettings>().RatingScore = 2300;
    Complete(57);
    const int points = Levels().Level()->State.RatingCollected;
    Button& button = *Find("ContinueButton").Find<Button>();
    // A lock that the level has left behind. The final screen removes it.
    const InputController::Hold forgotten(Get<InputController>());
    Run(2);
    button.Click();
    Run(5);
    EXPECT_FALSE(Get<InputController>().IsLocked());
    EXPECT_EQ(Text("Rating"), "2,3" + std::to_string(points));
    EXPECT_EQ(Text("ContinueButton"), "Level 59");
    EXPECT_EQ(Levels().Level()->TotalLevelId, 57);

    button.Click();
    button.Click();
    Run(2);
    EXPECT_EQ(Levels().Level()->TotalLevelId, 58);
    EXPECT_EQ(Get<InputController>().DescribeLockers(), std::vector<std::string>());
}

TEST_F(FinalScreenTest, TheMedalKeepsItsDistanceInAnotherWindow)
{
    Complete(57);
    Run(8);
    const auto distance = [&] { return Find("PackProgress/Ring").WorldCenter().Y - Find("Cheer").WorldCenter().Y; };
    const float before = distance();
    Game->SetWindowSize({540, 1260});
    Run(0.1);
    EXPECT_NEAR(distance(), before, 1);
}

TEST_F(FinalScreenTest, TheLastLevelOfAPackLeadsToTheNextPack)
{
    Complete(9);
    Run(2.2);
    EXPECT_EQ(Text("PackProgressText"), "Starfish Beach · 10 of 10");
    Run(5);
    EXPECT_EQ(Text("PackProgressText"), "Next: Nautilus Reef");
    EXPECT_TRUE(Shows("PackProgress", "items/nautilus"));
    // The card with the fact still shows the pack that was played.
    EXPECT_EQ(Text("FactCard"), "Starfish Beach");
    EXPECT_TRUE(Shows("FactCard", Get<PacksConfig>().Packs.front().IconSprite));
}

// The game is restored from the cloud between the last word and the final screen.
TEST_F(FinalScreenTest, ARestoreLeadsBackToTheCove)
{
    Complete(9);
    Player().TotalLevelId = 0;
    Get<GlobalEventManager>().OnPlayerSettingsRestored(false);
    Run(8);
    EXPECT_EQ(Get<GameRouterController>().CurrentRouterElement(), RouterElementType::MainMenu);
    EXPECT_FALSE(Find("ContinueButton").IsActiveInTree());
    EXPECT_EQ(Get<InputController>().DescribeLockers(), std::vector<std::string>());
    OpenLevel();
    EXPECT_EQ(Levels().Level()->TotalLevelId, 0);
}

TEST_F(FinalScreenTest, HidingItAlwaysCallsBack)
{
    int answers = 0;
    const auto hide = [&]
    { Game->CurrentStage()->Nodes.Root().FindInSubtree<MainGameController>()->HideFinalScreen([&] { ++answers; }); };
    Player().TotalLevelId = 7;
    OpenLevel();
    hide();
    EXPECT_EQ(answers, 1);
    for (const std::string& word : std::vector(Words()))
        Select(word);
    for (int frame = 0; frame < 500 && !Find("Cheer").IsActiveInTree(); ++frame)
        Run(0.02);
    hide();
    Run(8);
    EXPECT_EQ(answers, 2);
    EXPECT_FALSE(Find("ContinueButton").IsActiveInTree());
    EXPECT_EQ(Get<InputController>().DescribeLockers(), std::vector<std::string>());
}

TEST_F(FinalScreenTest, LevelsContinueAfterTheLastPack)
{
    for (const char* element : {"Aquarium", "MoneyBox", "Ruvuvovod"})
        Player().IsGameElementTutorialShown(element) = true;
    Complete(999);
    Run(3);
    auto* notice = Get<DialogsManager>().GetDialog<InfinityLevelsInfoDialogController>();
    ASSERT_TRUE(notice);
    notice->CloseDialog();
    Run(8);
    EXPECT_EQ(Text("PackProgressText"), "Whelk Island · 1.00 km");
    EXPECT_EQ(Text("ContinueButton"), "Level 1001");

    Find("ContinueButton").Find<Button>()->Click();
    Run(2);
    for (const std::string& word : std::vector(Words()))
        Select(word);
    Run(8);
    EXPECT_FALSE(Get<DialogsManager>().IsExistDialogs());
    EXPECT_EQ(Text("PackProgressText"), "Whelk Island · 2.00 km");
}

TEST_F(FinalScreenTest, GoodsFlyToTheirCounters)
{
    Player().IsGameElementUnLock("MoneyBox") = true;
    Get<MoneyBoxController>().SetStoredCoins(494);
    Get<AquariumPlayerSettings>().ShellsCount = 45;
    Complete(57);
    Run(2.5);
    EXPECT_EQ(Text("Shells"), "45");
    EXPECT_EQ(Text("MoneyBox"), "494");
    Run(5);
    EXPECT_EQ(Text("Shells"), "46");
    EXPECT_EQ(Text("MoneyBox"), "500");
    EXPECT_TRUE(Get<UIElementsPool>().FindInUse().empty());
}

TEST_F(FinalScreenTest, TodaysLevelCanFollowAMainOne)
{
    struct DailyMode : BaseGameController
    {
        ::GameType GameType() const override { return ::GameType::Ruvuvovod; }
        std::unique_ptr<LevelInfo> SetupLevelInfo() override { return Levels->CreateMain(0); }
        void StartGame() override {}
        LevelCompleteEventData GetCompleteEventData() override { return {}; }
        void CompleteGame(bool, Callback<> onComplete) override { onComplete(); }
        void OnBack(Callback<> onGameViewHide) override { onGameViewHide(); }

        Service<LevelInfoFactory> Levels;
    };
    Levels().GetNode().AddNode("DailyMode").Add<DailyMode>();
    Complete(57);
    Run(8);

    auto& calendar = Get<DailyLevelPlayerSettings>();
    const DateTime today = Get<MyDtTime>().Now().Date();
    CalendarMonthInfo month;
    month.DailyLevelsStatus[today.Day()] = {.Stars = 2};
    calendar.SetMonthInfo(today.Year(), today.Month(), month);
    Levels().StartDailyLevelGameFromFinalScreen();
    Run(2);
    EXPECT_EQ(Levels().GameType(), GameType::Base);

    month.DailyLevelsStatus[today.Day()].IsAvailable = true;
    calendar.SetMonthInfo(today.Year(), today.Month(), month);
    Levels().StartDailyLevelGameFromFinalScreen();
    Run(2);
    EXPECT_EQ(Levels().GameType(), GameType::Ruvuvovod);
    EXPECT_EQ(calendar.SelectedDate, today);
    EXPECT_FALSE(Find("ContinueButton").IsActiveInTree());
    EXPECT_EQ(Get<InputController>().DescribeLockers(), std::vector<std::string>());
}

// The shell is saved with the last word, so the player has it even if the game ends right then.
TEST_F(FinalScreenTest, EveryLevelAfterTheFirstOnesBringsAShell)
{
    Complete(3);
    EXPECT_EQ(Get<AquariumPlayerSettings>().ShellsCount, 0);
    Run(6);
    for (const std::string& word : std::vector(Words()))
        Select(word);
    EXPECT_EQ(Get<AquariumPlayerSettings>().ShellsCount, 1);
}
