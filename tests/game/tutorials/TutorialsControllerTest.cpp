#include "game/tutorials/TutorialsController.h"

#include <gtest/gtest.h>
#include <string>

namespace
{
constexpr auto Start = ShowTutorialEventType::OnStartLevel;
constexpr auto Word = ShowTutorialEventType::OnWordFound;

class TutorialsControllerTest : public testing::Test
{
protected:
    TutorialsControllerTest()
    {
        _tutorials.OnTutorialsQueueCompleteEvent.Add([this](ShowTutorialEventType) { _seen += "."; });
    }

    // Adds a tutorial. Unless "stays" is false, it stays on the screen until it is closed.
    void Add(ShowTutorialEventType type, int priority, const std::string& name, bool isSingle, bool stays = true)
    {
        const auto show = [=, this]
        {
            _seen += name;
            return stays;
        };
        _tutorials.AddTutorial(type, priority, show, isSingle);
    }

    TutorialsController _tutorials;
    std::string _seen;
};
}

TEST_F(TutorialsControllerTest, OneFollowsTheOtherByPriority)
{
    Add(Start, 7, "c", false);
    Add(Start, -10, "x", false);
    Add(Start, -10, "a", false);
    Add(Start, 5, "b", false, false);
    Add(Start, 6, "single", true);
    _tutorials.ShowTutorial(Start, false);
    _tutorials.ShowTutorial(Start, false);
    EXPECT_EQ(_seen, "a");
    _tutorials.OnTutorialClose(Start, false);
    EXPECT_EQ(_seen, "abc");
    _tutorials.OnTutorialClose(Start, false);
    EXPECT_EQ(_seen, "abc.");
    _tutorials.ShowTutorial(Start, false);
    EXPECT_EQ(_seen, "abc.single");
}

TEST_F(TutorialsControllerTest, OtherMomentsWaitUnlessTheChainIsInterrupted)
{
    Add(Start, 1, "a", false);
    Add(Word, 1, "w", true);
    _tutorials.ShowTutorialQueued(Word, false);
    EXPECT_EQ(_seen, "");
    _tutorials.ShowTutorial(Start, false);
    _tutorials.OnTutorialClose(Start, true);
    EXPECT_EQ(_seen, "a.");
    EXPECT_FALSE(_tutorials.HasAnyActiveTutorial());
    Add(Start, 1, "b", false);
    _tutorials.ShowTutorial(Start, false);
    _tutorials.OnTutorialClose(Start, false);
    EXPECT_EQ(_seen, "a.bw");
    EXPECT_FALSE(_tutorials.HasAnyActiveTutorialExcept({Word}));
    EXPECT_TRUE(_tutorials.HasAnyActiveTutorial());
}

TEST_F(TutorialsControllerTest, ALockedOrHeldMomentShowsNothing)
{
    Add(Start, 1, "a", false);
    _tutorials.LockTutorials(Start);
    _tutorials.ShowTutorial(Start, false);
    _tutorials.UnlockTutorials(Start);
    _tutorials.MarkImmediateTutorial(Start);
    _tutorials.ShowTutorial(Start, false);
    EXPECT_EQ(_seen, "");
    _tutorials.OnTutorialClose(Start, false);
    EXPECT_EQ(_seen, "a");
    _tutorials.RemoveAllTutorials();
    EXPECT_FALSE(_tutorials.HasAnyActiveTutorial());
}

// Some tutorials have nothing to show and confirm at once, with or without an interruption.
TEST_F(TutorialsControllerTest, OneThatEndsWithinItsStartBringsOnlyTheNext)
{
    for (const bool needInterruptQueue : {false, true})
    {
        const auto confirm = [this, needInterruptQueue]
        {
            _tutorials.OnTutorialClose(Start, needInterruptQueue);
            return false;
        };
        _seen.clear();
        _tutorials.RemoveAllTutorials();
        _tutorials.AddTutorial(Start, 1, confirm, false);
        Add(Start, 2, "a", false);
        Add(Start, 3, "b", false);
        _tutorials.ShowTutorial(Start, false);
        EXPECT_EQ(_seen, needInterruptQueue ? ".a" : "a");
        EXPECT_TRUE(_tutorials.HasAnyActiveTutorial());
    }
}
