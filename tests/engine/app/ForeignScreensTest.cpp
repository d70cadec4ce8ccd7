#include "engine/app/ForeignScreens.h"
#include "base/files/TemporaryFolder.h"
#include "engine/app/App.h"
#include "engine/resources/ResourceFolder.h"

#include <gtest/gtest.h>

namespace
{
// Keeps what it is doing when the game stands.
class Diary : public Component
{
public:
    void Construct(Preferences& preferences) { _preferences = &preferences; }
    void OnPause(bool isPaused) override { _preferences->SetInt(isPaused ? "stopped" : "went on", 1); }

private:
    Preferences* _preferences = nullptr;
};

struct TestScreen : IForeignScreen
{
    void Run() override { Open(); }
    std::function<void()> Open;
};
}

// The process may be killed behind a foreign screen: everything is on the disk when it opens.
TEST(ForeignScreensTest, TheGameStandsAndIsSavedMeanwhile)
{
    const TemporaryFolder folder;
    App app({.Clock = std::make_unique<ManualClock>(), .DataFolder = folder.Path(), .Resources = ResourceFolder()});
    app.Show("Test", [](Stage& stage) { stage.Nodes.Root().Add<Diary>(); });
    app.Step(1);
    auto& preferences = app.Services().Get<Preferences>();
    auto& clocks = app.Services().Get<Clocks>();

    const auto screen = std::make_shared<TestScreen>();
    bool wasSaved = false;
    screen->Open = [&]
    {
        const Preferences saved(folder.Path() / "player.dat");
        wasSaved = saved.HasKey("coins") && saved.HasKey("stopped") && !saved.HasKey("went on");
        app.Step(1);
    };
    const Task<> task = app.Services().Get<ForeignScreens>().RunForeignScreen(screen);
    preferences.SetInt("coins", 5);
    EXPECT_FALSE(wasSaved);
    app.Step(1);
    EXPECT_TRUE(wasSaved);
    EXPECT_EQ(clocks.Time(), 2);
    EXPECT_TRUE(preferences.HasKey("went on"));
    EXPECT_FALSE(task.IsEnded());
    app.Step(1);
    EXPECT_TRUE(task.IsEnded());
}
