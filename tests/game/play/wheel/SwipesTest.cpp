#include "engine/drawing/ScenePainter.h"
#include "engine/drawing/Window.h"
#include "game/play/PlayFixture.h"
#include "game/play/wheel/CombineCharacterController.h"

namespace
{
// The finger on the wheel of the real game.
class SwipesTest : public PlayFixture
{
protected:
    void Press(const std::string& word)
    {
        const auto way = Get<CombineCharacterController>().GetTutorialPath(word);
        Game->Pointer().Down(way.front());
        for (const Vec2 place : way)
            Game->Pointer().Move(place);
        Game->Step(0.02);
    }
    void Swipe(const std::string& word)
    {
        Press(word);
        Game->Pointer().Up({});
        Game->Step(0.02);
    }

    // For people: to be laid beside the pictures of the design guide.
    void Save(const std::string& name)
    {
        const Vec2 size = Game->WindowSize() * 0.5f;
        Window window("test", int(size.X), int(size.Y), Window::Kind::Offscreen);
        PictureLoader loader(Get<Pictures>());
        Canvas canvas(window.Renderer(), loader, Get<Fonts>());
        ScenePainter().Draw(Game->CurrentStage()->Nodes, canvas);
        EXPECT_TRUE(canvas.Save(testing::TempDir() + name + ".png"));
    }
};
}

TEST_F(SwipesTest, BringTheLettersToTheBoard)
{
    Player().TotalLevelId = 30;
    OpenLevel();
    Run(2);
    const auto rows = Get<WordsListController>().Words();
    for (size_t i = 0; i < 3; ++i)
    {
        Swipe(rows[i]->GetWord());
        EXPECT_TRUE(rows[i]->IsGuessed());
        EXPECT_FALSE(rows[i]->Characters()[0]->IsCharacterShown());
        Run(0.2);
        Save("flight-" + std::to_string(i));
        Run(0.4);
        for (const auto& letter : rows[i]->Characters())
            EXPECT_TRUE(letter->IsCharacterShown());
        EXPECT_FALSE(Get<InputController>().IsLocked());
    }
    Press(rows[3]->GetWord());
    Run(0.14);
    Save("real-level");
}

TEST_F(SwipesTest, FollowTheGuidingPathOfTheFirstLevels)
{
    OpenLevel();
    Run(0.7);
    Save("tutorial-1");
    Run(0.5);
    Swipe(Words()[0]);
    Run(1.2);
    Save("tutorial-2");
}
