#include "engine/drawing/ScenePainter.h"
#include "engine/drawing/Window.h"
#include "engine/layout/SafeArea.h"
#include "game/play/scenery/LevelScenery.h"
#include "game/play/wheel/WheelFixture.h"
#include "game/play/wheel/zones/CombineCharacterDataService.h"

namespace
{
// Saves pictures for people to look at.
class WheelPicturesTest : public WheelFixture
{
protected:
    WheelPicturesTest()
    {
        Services.Bind<SafeArea>();
        Scenery.GetNode().SetIndex(0);
    }

    void Save(const std::string& name)
    {
        Paper.Begin(Stage.Root().Size());
        Painter.Refresh();
        Painter.Draw(Stage, Paper);
        EXPECT_TRUE(Paper.Save(testing::TempDir() + name + ".png"));
    }

    // Swipes across these letters, and ends beside the middle of the wheel.
    void Swipe(std::initializer_list<size_t> letters)
    {
        Finger.Down(PlaceOf(*letters.begin()));
        for (const size_t letter : letters)
            Finger.Move(PlaceOf(letter));
        Finger.Move(Wheel().GetNode().WorldToLocal({}) * -1 + Vec2{44, -376});
        for (int i = 0; i < 20; ++i)
            Frame();
    }

    LevelScenery& Scenery = LevelScenery::Build(Stage.Root());
    Window Screen{"test", 540, 960, Window::Kind::Offscreen};
    PictureLoader Loader{Art};
    Canvas Paper{Screen.Renderer(), Loader, Letters};
    ScenePainter Painter;
};
}

TEST_F(WheelPicturesTest, ShowAllSceneries)
{
    StartLevel(U"siloar");
    Swipe({0, 3, 2});
    Save("wheel");
    Finger.Up({});
    Frame();

    Scenery.Show(GameType::Ruvuvovod);
    Services.Get<CombineCharacterDataService>().IsDebugEnabled = true;
    StartLevel(U"rastexy");
    Save("wheel-dawn-zones");

    Scenery.Show(GameType::Crossword);
    Services.Get<CombineCharacterDataService>().IsDebugEnabled = false;
    Level.IsDive = true;
    StartLevel(U"coaen");
    Swipe({0, 2, 4});
    Save("wheel-deep");
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}
