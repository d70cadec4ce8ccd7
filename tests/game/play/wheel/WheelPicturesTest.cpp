#include "engine/drawing/ScenePainter.h"
#include "engine/drawing/Window.h"
#include "game/play/scenery/LevelScenery.h"
#include "game/play/wheel/CombineCharacterDataService.h"
#include "WheelFixture.h"

namespace
{
// For people: to be laid beside the pictures of the design guide.
class WheelPicturesTest : public WheelFixture
{
protected:
    void Save(const std::string& name, Vec2 size)
    {
        Stage.SetSize(size);
        Frame();
        Window window("test", int(size.X / 2), int(size.Y / 2), Window::Kind::Offscreen);
        PictureLoader loader(Art);
        Canvas canvas(window.Renderer(), loader, Letters);
        ScenePainter().Draw(Stage, canvas);
        EXPECT_TRUE(canvas.Save(testing::TempDir() + name + ".png"));
    }

    void Swipe(std::initializer_list<size_t> letters)
    {
        for (const size_t letter : letters)
            letter == *letters.begin() ? Finger.Down(PlaceOf(letter)) : Finger.Move(PlaceOf(letter));
    }

    LevelScenery& Scenery = LevelScenery::Build(Stage.Root());
};
}

TEST_F(WheelPicturesTest, ShowTheLevelOnEveryScreen)
{
    Scenery.GetNode().SetIndex(0);
    Scenery.Show(GameType::Base);
    StartLevel(U"siloar");
    for (const auto& [name, size] :
         {std::pair{"level", Vec2{1080, 1920}}, {"level-tall", {1080, 2520}}, {"level-tablet", {1440, 1920}}})
    {
        Stage.SetSize(size);
        Frame();
        Swipe({0, 3, 2});
        Finger.Move(Wheel().GetNode().WorldPosition() + Vec2{44, -26});
        for (int i = 0; i < 20; ++i)
            Frame();
        Save(name, size);
        Finger.Up({});
        Frame(1);
        Frame(1);
    }

    Scenery.Show(GameType::Ruvuvovod);
    for (const size_t count : {3, 4, 5, 7})
    {
        Services.Get<CombineCharacterDataService>().IsDebugEnabled = count == 7;
        StartLevel(std::u32string(U"rastexyz").substr(0, count));
        Save("letters-" + std::to_string(count), {1080, 1920});
    }

    Services.Get<CombineCharacterDataService>().IsDebugEnabled = false;
    Scenery.Show(GameType::Crossword);
    Level.State.IsCrosswordLevel = true;
    StartLevel(U"coaen");
    Swipe({0, 2, 4});
    Finger.Move(Wheel().GetNode().WorldPosition());
    for (int i = 0; i < 20; ++i)
        Frame();
    Save("level-deep", {1080, 1920});
    Answer = SelectWordResult::ExtraWord;
    Finger.Up({});
    Frame();
    for (int i = 0; i < 3; ++i)
        Frame(0.03f);
    Save("level-extra", {1080, 1920});

    Scenery.Show(GameType::Base);
    Level.State.IsCrosswordLevel = false;
    Level.IsTutorial = true;
    Level.State.Words = {std::make_shared<WordInfo>("cat")};
    StartLevel(U"tac");
    for (int i = 0; i < 45; ++i)
        Frame();
    Save("level-tutorial", {1080, 1920});
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}
