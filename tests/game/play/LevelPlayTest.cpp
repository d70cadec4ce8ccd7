#include "engine/controls/Button.h"
#include "engine/layout/SafeArea.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/LevelInfoFactory.h"
#include "game/play/board/CrosswordBoardProcessingHelper.h"
#include "game/play/PlayFixture.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"

#include <climits>
#include <span>

namespace
{
class LevelPlayTest : public PlayFixture
{
protected:
    // Finds a word whose letters never land.
    void FindWithoutLanding(const std::string& text)
    {
        TypedWord word(text);
        EXPECT_EQ(Get<GameplayController>().OnWordSelected(word, false), SelectWordResult::Found);
    }

    using PlayFixture::OpenLevel;
    void OpenLevel(int level)
    {
        Player().TotalLevelId = level;
        PlayFixture::OpenLevel();
    }

    int CountSlots(const std::string& picture)
    {
        const auto images = Levels().GetNode().FindAllInSubtree<Image>();
        return int(std::count_if(
            images.begin(), images.end(), [&](const Image* image)
            { return image->PictureName() == picture && image->Alpha() == 1 && image->IsEnabled(); }));
    }

    std::vector<std::string> Lockers() { return Get<InputController>().DescribeLockers(); }
};

// Plays a crossword without the screens of the dive.
struct TestDive : BaseGameController
{
    ::GameType GameType() const override { return ::GameType::Crossword; }
    std::unique_ptr<LevelInfo> SetupLevelInfo() override
    {
        auto level = Levels->CreateDepthSecrets(0);
        Crossword = dynamic_cast<DepthSecretsLevelInfo&>(*level).Crossword;
        return level;
    }
    void StartGame() override {}
    void OnWordGuessed(const std::string& word) override
    {
        CrosswordBoardProcessingHelper::TryOpenCharactersInIntersectingWords(
            Crossword, Words->Words(), word, true, true);
    }
    LevelCompleteEventData GetCompleteEventData() override { return {}; }
    void CompleteGame(bool, Callback<> onComplete) override { onComplete(); }
    void OnBack(Callback<> onGameViewHide) override { onGameViewHide(); }

    Service<LevelInfoFactory> Levels;
    Service<WordsListController> Words;
    CrosswordModel Crossword;
};
}

TEST_F(LevelPlayTest, OneLevelLeadsToTheNext)
{
    std::string seen;
    Get<LevelEvents>().OnLevelStart.Add([&](LevelInfo* const& level) { seen += std::to_string(level->TotalLevelId); });
    Get<LevelEvents>().OnLevelComplete.Add([&] { seen += " complete"; });
    Get<LevelEvents>().OnLevelClear.Add([&] { seen += " clear"; });
    Get<LevelEvents>().OnFinalScreenShown.Add([&] { seen += " final\n"; });
    OpenLevel();
    for (int level = 0; level < 5; ++level)
    {
        ASSERT_EQ(Levels().Level()->TotalLevelId, level);
        EXPECT_EQ(Lockers(), std::vector<std::string>());
        for (const std::string& word : std::vector(Words()))
            EXPECT_EQ(Select(word), SelectWordResult::Found);
        // The first levels continue by themselves after a short time.
        Run(5.4);
    }
    EXPECT_EQ(
        seen, "0 complete clear final\n1 complete clear final\n2 complete clear final\n3 complete clear final\n"
              "4 complete clear final\n");

    // From now on the player continues with the button.
    EXPECT_EQ(Player().TotalLevelId, 5);
    EXPECT_EQ(Player().BoardState.Get(), "");
    EXPECT_EQ(Lockers(), std::vector<std::string>());
    Game->CurrentStage()->Nodes.Root().FindNode("ContinueButton")->Find<Button>()->Click();
    Run(1);
    EXPECT_EQ(Levels().Level()->TotalLevelId, 5);
}

TEST_F(LevelPlayTest, NothingIsLostWhenTheGameEndsWhileLettersFly)
{
    OpenLevel(57);
    const std::vector<std::string> words = Words();
    Levels().Level()->State.RatingCollected = 7;
    for (size_t i = 0; i < words.size(); ++i)
    {
        ASSERT_EQ(Words(), words);
        EXPECT_EQ(Levels().Level()->AlreadyFoundWords().size(), i);
        FindWithoutLanding(words[i]);
        Game->Step(0.02);
        Restart();
        EXPECT_EQ(Lockers(), std::vector<std::string>());
    }
    // The last word has completed the level.
    EXPECT_EQ(Levels().Level()->TotalLevelId, 58);
    EXPECT_NE(Words(), words);
    EXPECT_EQ(Get<PlayerProgressSettings>().RatingScore, 7 + int(words.size()));
    EXPECT_EQ(Get<SessionPlayerSettings>().TodayCompleteLevels, 1);
}

TEST_F(LevelPlayTest, AWordThatIsOpenAlreadyEndsTheLevel)
{
    OpenLevel(57);
    const std::vector<std::string> words = Words();
    for (size_t i = 1; i < words.size(); ++i)
        Select(words[i]);
    for (const auto& letter : Levels().Level()->WordInfos().at(0)->Characters)
        letter->SetCharacterOpen();
    Levels().SaveBoard();
    Game->Step(0.02);
    Restart();

    ASSERT_EQ(Words(), words);
    EXPECT_EQ(Select(words[0]), SelectWordResult::Found);
    Run(8);
    EXPECT_EQ(Lockers(), std::vector<std::string>());
    EXPECT_EQ(Player().TotalLevelId, 58);
    EXPECT_TRUE(Game->CurrentStage()->Nodes.Root().FindNode("ContinueButton")->IsActiveInTree());
}

// After a restore, the board on the screen still belongs to the old data.
TEST_F(LevelPlayTest, RestoredDataBringTheirOwnLevel)
{
    OpenLevel(57);
    const std::vector<std::string> words = Words();
    for (const bool isFlying : {false, true})
    {
        Player().TotalLevelId = 30;
        Player().BoardState = "";
        TypedWord word(words.at(size_t(isFlying)));
        if (isFlying)
            Get<GameplayController>().OnWordSelected(word, false);
        Player().BoardState = "";
        Get<GlobalEventManager>().OnPlayerSettingsRestored(false);
        Run(0.1);
        if (isFlying)
            word.Land();
        // Nothing that was still in progress may save the old board either.
        EXPECT_EQ(Select(words.at(2)), SelectWordResult::None);
        Game->SetPaused(true);
        Game->SetPaused(false);
        Run(2);
        EXPECT_EQ(Get<GameRouterController>().CurrentRouterElement(), RouterElementType::MainMenu);
        EXPECT_EQ(Player().BoardState.Get(), "");
        EXPECT_EQ(Lockers(), std::vector<std::string>());

        OpenLevel(30);
        EXPECT_EQ(Levels().Level()->TotalLevelId, 30);
        EXPECT_NE(Words(), words);
        // A tip would hold the player in the level.
        Get<TutorialsController>().RemoveAllTutorials();
        Levels().OnBack();
        Run(1);
        Player().BoardState = "";
        OpenLevel(57);
    }
}

TEST_F(LevelPlayTest, TheBackKeyLeavesALevelAsItIs)
{
    OpenLevel(57);
    const std::string first = Words().front();
    Select(first);
    Get<TutorialsController>().AddTutorial(ShowTutorialEventType::OnStartLevel, 1, [] { return true; }, true);
    Levels().OnBack();
    Run(1);
    EXPECT_TRUE(Levels().IsPlaying());

    Get<TutorialsController>().RemoveAllTutorials();
    Levels().OnBack();
    Run(1);
    EXPECT_EQ(Get<GameRouterController>().CurrentRouterElement(), RouterElementType::MainMenu);
    EXPECT_EQ(Get<WordsListController>().Words().size(), 0u);

    OpenLevel();
    EXPECT_EQ(Levels().Level()->AlreadyFoundWords(), std::vector{first});
}

TEST_F(LevelPlayTest, ALevelThatCannotBeLoadedLeadsBack)
{
    Game->Services().Get<TextResources>().Set("Levels4/Common/en/en_base_res_58_1", "broken");
    OpenLevel(57);
    Run(2);
    EXPECT_EQ(Get<GameRouterController>().CurrentRouterElement(), RouterElementType::MainMenu);
    EXPECT_EQ(Lockers(), std::vector<std::string>());
    EXPECT_EQ(Player().TotalLevelId, 57);
    ExceptionLog::Clear();
}

TEST_F(LevelPlayTest, HintsCompleteWords)
{
    OpenLevel(57);
    std::string found;
    Get<GameplayController>().OnWordFound.Add(
        [&](SelectWordResult const& result, std::string const& word, bool const& isHint)
        { found += EnumName(result) + " " + word + (isHint ? " hint\n" : "\n"); });
    const auto words = Get<WordsListController>().Words();
    std::string expected;
    for (const auto& word : words)
    {
        expected += "Found " + word->GetWord() + " hint\n";
        while (word->HasHiddenCharacter())
            word->OnShowHint(-1);
    }
    Run(8);
    EXPECT_EQ(found, expected);
    EXPECT_EQ(Player().TotalLevelId, 58);
    EXPECT_EQ(Lockers(), std::vector<std::string>());
}

TEST_F(LevelPlayTest, TheLastWordIsPointedAt)
{
    OpenLevel(57);
    const std::vector<std::string> words = Words();
    for (size_t i = 1; i < words.size(); ++i)
    {
        EXPECT_EQ(CountSlots("panels/slot-last"), 0);
        Select(words[i]);
    }
    Get<WordsListController>().Words().front()->OnShowHint(0);
    Run(4);
    EXPECT_EQ(CountSlots("panels/slot-last"), int(words.front().size()) - 1);
}

TEST_F(LevelPlayTest, AWordThatWasFoundBeforeLightsUp)
{
    OpenLevel(57);
    const std::string word = Words().front();
    for (int tries = 0; tries < 2; ++tries)
    {
        Select(word);
        EXPECT_EQ(CountSlots("panels/slot-repeat"), tries * int(word.size()));
        Run(1);
        EXPECT_EQ(CountSlots("panels/slot-found"), int(word.size()));
    }
}

TEST_F(LevelPlayTest, AWrongWordIsExplainedAtTheSecondTry)
{
    OpenLevel(57);
    const auto countToasts = [&] { return Get<DialogsManager>().ActiveDialogs().size(); };
    EXPECT_EQ(Select("x"), SelectWordResult::NotFound);
    EXPECT_FALSE(Get<GameplayController>().IsMadeMistake);
    Select("xyz");
    EXPECT_TRUE(Get<GameplayController>().IsMadeMistake);
    Select("xy");
    Select("xyz");
    EXPECT_EQ(countToasts(), 0u);
    Select("XYZ");
    EXPECT_EQ(countToasts(), 1u);
    EXPECT_EQ(Levels().Level()->ExtraData().WrongWordsFound, 5);
}

TEST_F(LevelPlayTest, PlayTimeStopsDuringTutorials)
{
    OpenLevel(57);
    const float before = Levels().Level()->ExtraData().PlayTime;
    EXPECT_GT(before, 0);
    Get<TutorialsController>().MarkImmediateTutorial(ShowTutorialEventType::OnStartLevel);
    Run(1);
    EXPECT_EQ(Levels().Level()->ExtraData().PlayTime, before);
}

// Crossing words share their letters, and a word counts as found when other words have opened all of its letters.
TEST_F(LevelPlayTest, ACrosswordCanBeFinishedAfterEachRestart)
{
    bool isComplete = false;
    const auto open = [&]
    {
        Levels().GetNode().AddNode("Dive").Add<TestDive>();
        Run(0.1);
        Get<LevelEvents>().OnLevelComplete.Add([&] { isComplete = true; });
        Get<GameRouterController>().SwitchView(
            RouterElementType::GameLevel, {&Levels(), &GameLevelController::StartDepthSecretsGame});
        Run(1);
    };
    open();
    const std::vector<std::string> words = Words();
    for (const std::string& word : std::span(words).first(words.size() - 1))
    {
        FindWithoutLanding(word);
        Game->Step(0.02);
        Game.reset();
        Start();
        open();
        ASSERT_EQ(Words(), words);
        EXPECT_EQ(Lockers(), std::vector<std::string>());
    }
    EXPECT_FALSE(isComplete);
    EXPECT_EQ(Select(words.back()), SelectWordResult::Found);
    Run(3);
    EXPECT_TRUE(isComplete);
    EXPECT_EQ(Lockers(), std::vector<std::string>());
}

TEST_F(LevelPlayTest, ALevelCountsForQuestsOnceAndBeforeItsLettersLand)
{
    OpenLevel(12);
    std::vector<int> levelsThen;
    Get<QuestsEvents>().OnLevelComplete.Add([&](const LevelCompleteEventData&)
                                            { levelsThen.push_back(Player().TotalLevelId); });
    const std::vector<std::string> words = Words();
    for (const std::string& word : std::span(words).first(words.size() - 1))
        Select(word);
    TypedWord last(words.back());
    Get<GameplayController>().OnWordSelected(last, false);
    EXPECT_EQ(levelsThen, std::vector{13});
    last.Land();
    Run(3);
    EXPECT_EQ(levelsThen, std::vector{13});
}

TEST_F(LevelPlayTest, PlayGoesOnWithADamagedLevelNumber)
{
    for (const auto& [stored, level] : {std::pair{-1, 0}, {INT_MIN, 0}, {INT_MAX, 1'000'000}})
    {
        Player().TotalLevelId = stored;
        Player().BoardState = "";
        Game->Step(0.02);
        Restart();
        EXPECT_EQ(Levels().Level()->TotalLevelId, level);
        for (const std::string& word : std::vector(Words()))
            EXPECT_EQ(Select(word), SelectWordResult::Found);
        EXPECT_EQ(Player().TotalLevelId, level + 1);
    }
}

TEST_F(LevelPlayTest, HeaderBoardAndHorizonKeepClearOfTheCamera)
{
    OpenLevel();
    // Built again for each camera.
    const auto horizonY = [this]
    {
        const Node& view = *Game->CurrentStage()->Nodes.Root().FindNode("Beach/View");
        return view.WorldPosition().Y + view.Area().Top();
    };
    const float horizon = horizonY();
    const Node& board = Get<WordsListController>().GetNode();
    const Node& back = *Game->CurrentStage()->Nodes.Root().FindNode("BackButton");
    const float top = board.ToWorld().Origin.Y + board.Area().Top();
    const float backY = back.WorldPosition().Y;
    for (const auto& [margins, way] : {std::pair{Insets{0, 100, 0, 0}, 100.f}, {Insets{0, 100, 0, 60}, 60.f}})
    {
        Get<SafeArea>().SetMargins(margins);
        Run(0.1);
        EXPECT_EQ(back.WorldPosition().Y, backY - way);
        EXPECT_EQ(horizonY(), horizon - way);
        EXPECT_EQ(board.ToWorld().Origin.Y + board.Area().Top(), top - way);
    }
}

TEST_F(LevelPlayTest, TheGuidingHandDisappearsWhenTheWordsAreFoundWithoutASwipe)
{
    OpenLevel(0);
    Run(1);
    const Node& hand = *Game->CurrentStage()->Nodes.Root().FindNode("GuidingHand");
    EXPECT_TRUE(hand.IsActive());
    for (const std::string& word : std::vector(Words()))
        Select(word);
    EXPECT_FALSE(hand.IsActive());
}
