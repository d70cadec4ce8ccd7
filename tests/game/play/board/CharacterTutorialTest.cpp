#include "game/play/board/CharacterTutorial.h"

#include "game/play/board/WordsBoardController.h"
#include "game/play/PlayFixture.h"
#include "game/screens/BlackScreen.h"
#include "game/tutorials/TutorialsController.h"

namespace
{
constexpr auto LevelStart = ShowTutorialEventType::OnStartLevel;

class CharacterTutorialTest : public PlayFixture
{
protected:
    CharacterTutorialTest()
    {
        OpenLevel();
        Stage& stage = *Game->CurrentStage();
        _tutorial = stage.Nodes.Create<CharacterTutorial>(*stage.Nodes.Root().FindNode("GamePanel"));
    }

    void Queue(std::function<bool()> condition = {})
    {
        WordController& word = *Get<WordsListController>().Words().front();
        _letter = word.Characters().back();
        _tutorial->Setup(*_letter, "A fish!", [this] { return _isWanted; }, [this] { ++_confirmed; });
        _tutorial->ShowTutorial(LevelStart, 1, std::move(condition));
        Get<TutorialsController>().ShowTutorial(LevelStart, false);
        Run(0.5);
    }
    bool IsShown() { return _tutorial->GetNode().IsActive(); }
    bool IsHolding() { return Get<TutorialsController>().HasAnyActiveTutorial(); }

    Ref<CharacterTutorial> _tutorial;
    Ref<WordCharacterController> _letter;
    bool _isWanted = true;
    int _confirmed = 0;
};
}

TEST_F(CharacterTutorialTest, StaysUntilItIsConfirmed)
{
    Queue();
    EXPECT_TRUE(IsShown() && IsHolding());
    EXPECT_TRUE(_letter->GetNode().OwnLayer());
    _tutorial->Hide();
    EXPECT_FALSE(IsHolding());
    Run(0.1);
    EXPECT_TRUE(IsShown()) << "it fades";
    Run(0.3);
    EXPECT_FALSE(IsShown() || _letter->GetNode().OwnLayer());
    EXPECT_EQ(_confirmed, 1);
}

TEST_F(CharacterTutorialTest, WaitsForItsConditionAndEndsWithTheLevel)
{
    bool isReady = false;
    Queue([&] { return isReady; });
    EXPECT_TRUE(!IsShown() && IsHolding());
    _tutorial->Hide();
    isReady = true;
    Run(0.1);
    EXPECT_FALSE(IsShown() || IsHolding());

    Queue([&] { return isReady; });
    EXPECT_TRUE(IsShown());
    Levels().OnBack();
    Run(1);
    EXPECT_FALSE(IsShown() || IsHolding());
    EXPECT_EQ(_confirmed, 1);
}

TEST_F(CharacterTutorialTest, OneThatIsNoLongerWantedAfterItsWaitIsNotShown)
{
    bool isReady = false;
    Queue([&] { return isReady; });
    _isWanted = false;
    isReady = true;
    Run(0.1);
    EXPECT_FALSE(IsShown() || IsHolding());
}
