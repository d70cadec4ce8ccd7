#include "engine/app/ForeignScreens.h"
#include "base/files/TemporaryFolder.h"
#include "engine/app/App.h"
#include "engine/controls/InputField.h"
#include "engine/frame/Wait.h"
#include "engine/resources/ResourceFolder.h"
#include "engine/tweens/Tween.h"

#include <gtest/gtest.h>

namespace
{
// Notes in the preferences when the game is paused and when it continues.
class PauseDiary : public Component
{
public:
    void OnPause(bool isPaused) override { _preferences->SetInt(isPaused ? "stopped" : "went on", 1); }

private:
    Service<Preferences> _preferences;
};

struct Questionnaire : ForeignScreen
{
    void Build(Node& root) override
    {
        const auto add = [&root](std::string name, float y)
        {
            Node& node = root.AddNode(std::move(name), Place::Center({400, 100}, {0, y}));
            return Ref<InputField>(node.Add<InputField>(node.Add<FieldText>()));
        };
        Name = add("Name", 200);
        Phrase = add("Phrase", -200);
        Name->SetNext(*Phrase);
        Movement = Tween::Fade(root, 0.5f, 2);
        Answer = Wait::Seconds(2);
        if (ClosesAtOnce)
            Close();
    }

    Ref<InputField> Name;
    Ref<InputField> Phrase;
    Tween Movement;
    Task<> Answer = Task<>::From();
    bool ClosesAtOnce = false;
};

class ForeignScreensTest : public testing::Test
{
protected:
    ForeignScreensTest()
    {
        Game.Show("Test", [](Stage& stage) { stage.Nodes.Root().Add<PauseDiary>(); });
        Game.Step(1);
    }

    void TapAt(Vec2 place)
    {
        Game.Pointer().Down(place);
        Game.Pointer().Up(place);
        Game.Step(0);
        Game.Step(0);
    }

    void Back()
    {
        Game.Pointer().PressBack();
        Game.Step(0);
    }

    TemporaryFolder Folder;
    App Game{{.Clock = std::make_unique<ManualClock>(), .DataFolder = Folder.Path(), .Resources = ResourceFolder()}};
    ForeignScreens& Screens = Game.Services().Get<ForeignScreens>();
    Preferences& Saved = Game.Services().Get<Preferences>();
    std::shared_ptr<Questionnaire> Sheet = std::make_shared<Questionnaire>();
};
}

// The process may be killed while a foreign screen is open, so everything is on the disk before it opens.
TEST_F(ForeignScreensTest, TheGameStandsAndIsSavedWhileTheScreenLives)
{
    const Task<> task = Screens.RunForeignScreen(Sheet);
    const Task<> gameWait = Wait::Seconds(1.5);
    Saved.SetInt("coins", 5);
    EXPECT_TRUE(Screens.IsBusy() && !Screens.IsOpen());
    Game.Step(1);
    const Preferences onDisk(Folder.Path() / "player.dat");
    EXPECT_TRUE(onDisk.HasKey("coins") && onDisk.HasKey("stopped"));

    Game.Step(3);
    EXPECT_TRUE(Sheet->Movement.IsEnded() && Sheet->Answer.IsEnded());
    EXPECT_FALSE(gameWait.IsEnded());
    EXPECT_EQ(Game.Services().Get<Clocks>().Time(), 2);
    EXPECT_EQ(Game.Services().Get<Clocks>().RealTime(), 5);

    // Switching to another program and back does not resume the game.
    Game.SetPaused(true);
    Game.SetPaused(false);
    EXPECT_FALSE(Saved.HasKey("went on"));

    Back();
    EXPECT_TRUE(Saved.HasKey("went on"));
    EXPECT_FALSE(task.IsEnded());
    Game.Step(1);
    EXPECT_TRUE(task.IsEnded() && gameWait.IsEnded());
}

TEST_F(ForeignScreensTest, ASecondOneWaitsItsTurnAndWaitsOutliveTheirScreen)
{
    Sheet->ClosesAtOnce = true;
    const auto second = std::make_shared<Questionnaire>();
    const Task<> first = Screens.RunForeignScreen(Sheet);
    Screens.RunForeignScreen(second);
    Game.Step(0);
    EXPECT_FALSE(Screens.IsOpen());
    Game.Step(3);
    EXPECT_TRUE(first.IsEnded());
    EXPECT_EQ(Sheet->Answer.Status(), TaskStatus::Done);
    EXPECT_EQ(Screens.Current(), second.get());
}

TEST_F(ForeignScreensTest, FieldsTakeLettersWhileTheGameIsLocked)
{
    const InputController::Hold lock(Game.Services().Get<InputController>());
    Screens.RunForeignScreen(Sheet);
    Game.Step(0);
    std::vector<EditEnd> ends;
    for (const auto& field : {Sheet->Name, Sheet->Phrase})
        field->OnEndEdit.Add([&](EditEnd end) { ends.push_back(end); });
    Sheet->Name->SetLimit(4);
    Sheet->Name->SetFilter([](char32_t letter) { return letter != U'!'; });
    Sheet->Phrase->SetSecret(true);

    TapAt({0, 200});
    Game.Keyboard().Type("Z!o\në😀");
    EXPECT_EQ(Sheet->Name->Text(), "Zoë");
    Game.Keyboard().Tab();
    Game.Keyboard().Type("añ");
    EXPECT_EQ(Sheet->Phrase->ShownText(), "••");
    TapAt({0, -200});
    EXPECT_TRUE(Sheet->Phrase->HasFocus());
    Back();
    EXPECT_TRUE(Screens.IsOpen());
    Sheet->Name->Focus();
    TapAt({0, 0});
    EXPECT_EQ(ends, (std::vector{EditEnd::Elsewhere, EditEnd::Back, EditEnd::Elsewhere}));
}
