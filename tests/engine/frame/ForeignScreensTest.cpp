#include "engine/frame/ForeignScreens.h"
#include "base/files/TemporaryFolder.h"
#include "engine/frame/FocusAwareStopwatch.h"
#include "FrameFixture.h"

using ForeignScreensTest = FrameFixture;

TEST_F(ForeignScreensTest, SavesAndStandsWhileTheScreenIsOpen)
{
    struct Screen : IForeignScreen
    {
        void Run() override { Open(); }
        std::function<void()> Open;
    };
    const TemporaryFolder folder;
    Preferences preferences(folder.Path() / "preferences");
    AppLifeCycleController lifeCycle;
    ForeignScreens screens(lifeCycle, preferences);
    FocusAwareStopwatch watch(Time, lifeCycle);
    watch.Start();

    const auto screen = std::make_shared<Screen>();
    int savedCoins = 0;
    screen->Open = [&]
    {
        savedCoins = Preferences(folder.Path() / "preferences").GetInt("coins");
        Machine.Pass(30);
    };
    const Task<> task = screens.RunForeignScreen(screen);
    preferences.SetInt("coins", 5);
    EXPECT_EQ(savedCoins, 0);
    Step(1);
    EXPECT_EQ(savedCoins, 5);
    EXPECT_FALSE(task.IsEnded());
    EXPECT_FALSE(screens.IsOpen());
    EXPECT_DOUBLE_EQ(watch.ElapsedSeconds(), 1);
    Step(1);
    EXPECT_TRUE(task.IsEnded());
}
