#include "engine/app/App.h"
#include "base/files/TemporaryFolder.h"
#include "engine/app/IPainter.h"
#include "engine/frame/Wait.h"
#include "engine/input/TouchArea.h"
#include "engine/resources/ResourceFolder.h"
#include "engine/tweens/Tween.h"

#include <gtest/gtest.h>

namespace
{
std::string journal;

struct Clerk : Object, ITickable, ILateTickable
{
    void Tick() override { journal += "tick "; }
    void LateTick() override { journal += "late-tick "; }
};

struct Witness : TouchArea, IPointerDown
{
    void OnPointerDown(PointerEvent&) override { journal += "press "; }
    void OnStart() override { journal += "start "; }
    void OnUpdate(float) override { journal += "update "; }
    void OnLateUpdate() override { journal += "late-update "; }
    void OnResize() override { journal += "resize "; }
};

struct Painter : IPainter
{
    explicit Painter(std::filesystem::path file) : File(std::move(file)) {}
    void Draw(Scene&, Scene*) override { journal += "draw "; }
    void Present() override { journal += Preferences(File).HasKey("coins") ? "saved present " : "present "; }
    std::filesystem::path File;
};

Task<> Note(Task<> wait, std::string name)
{
    co_await wait;
    journal += name + " ";
}

struct AppTest : testing::Test
{
    TemporaryFolder folder;
    App app{{.Clock = std::make_unique<ManualClock>(), .DataFolder = folder.Path(), .Resources = ResourceFolder()}};
};
}

TEST_F(AppTest, TakesThePhasesOfAFrameInTheirOrder)
{
    app.Show(
        "Test",
        [](Stage& stage)
        {
            stage.Services.Bind<Clerk>();
            stage.Nodes.Root().Add<Witness>();
        });
    app.Step(0);
    Painter painter(folder.Path() / "player.dat");
    app.SetPainter(&painter);
    Node& root = app.CurrentStage()->Nodes.Root();
    root.AddNode("late").Add<Witness>();
    const auto noteTouch = [](App&) { journal += "touch "; };
    app.Services().Get<InputController>().OnTouchEvent.Add(&app, noteTouch);
    Tween::Move(root, {0, 0}, 0).OnComplete([] { journal += "tween "; });
    Note(Wait::EndOfFrame(), "end");
    Note(Wait::NextUpdate(), "posted");
    Note(Wait::EarlyUntil([] { return true; }), "early");
    app.Pointer().Down({0, 0});
    app.Services().Get<Preferences>().SetInt("coins", 5);
    journal.clear();
    app.Step(0.1);
    EXPECT_EQ(
        journal, "early press start posted update update tick touch tween late-update late-update late-tick resize "
                 "draw end saved present ");
    app.SetPainter(nullptr);
}
