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
