#include "game/screens/BlackScreen.h"

#include "game/play/PlayFixture.h"

using BlackScreenTest = PlayFixture;

TEST_F(BlackScreenTest, StaysForAsLongAsSomebodyNeedsIt)
{
    auto& screen = Get<BlackScreen>();
    const auto& router = Get<GameRouterController>();
    const auto isDark = [&]
    {
        Run(0.5);
        return screen.GetNode().Children().front()->IsActive();
    };
    screen.ShowBlackScreen();
    screen.ShowBlackScreen();
    screen.HideBlackScreen();
    EXPECT_TRUE(isDark());
    EXPECT_FALSE(router.IsBackAvailable());
    screen.HideBlackScreen();
    screen.HideBlackScreen();
    EXPECT_FALSE(isDark());
    EXPECT_TRUE(router.IsBackAvailable());
}

// Otherwise what the player has just tapped would get dark and bright again.
TEST_F(BlackScreenTest, KeepsWhatItHasShownInTheLightUntilAllIsBright)
{
    auto& screen = Get<BlackScreen>();
    Node& button = screen.GetNode().Parent()->AddNode("Button");
    const auto isLifted = [&](double seconds)
    {
        Run(seconds);
        return button.OwnLayer().has_value();
    };
    screen.AddTutorialObject(button);
    screen.ShowBlackScreen();
    Run(1);
    screen.RemoveTutorialObject(button);
    screen.HideBlackScreen();
    EXPECT_TRUE(isLifted(0.2));
    EXPECT_FALSE(isLifted(0.2));

    // While the next tip is shown, the screen stays dark.
    screen.ShowBlackScreen();
    screen.AddTutorialObject(button);
    screen.RemoveTutorialObject(button);
    EXPECT_FALSE(isLifted(0.1));
    screen.HideBlackScreen();
}

// A swipe must not also end the tip that follows, and a touch while it gets dark was meant for something else.
TEST_F(BlackScreenTest, HandlesATapAtItsEndAndASwipeOnceAtItsBeginning)
{
    int clicks = 0;
    Get<BlackScreen>().ShowBlackScreen([&] { ++clicks; });
    PointerInput& pointer = Game->Pointer();
    const auto heard = [&]
    {
        Run(0.1);
        return clicks;
    };
    pointer.Down({300, 300});
    Run(1);
    pointer.Up({300, 300});
    EXPECT_EQ(heard(), 0);
    pointer.Down({300, 300});
    EXPECT_EQ(heard(), 0);
    pointer.Up({300, 300});
    EXPECT_EQ(heard(), 1);
    pointer.Down({300, 300});
    pointer.Move({400, 300});
    EXPECT_EQ(heard(), 2);
    pointer.Up({400, 300});
    EXPECT_EQ(heard(), 2);
}
