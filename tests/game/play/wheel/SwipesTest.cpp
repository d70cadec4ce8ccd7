#include "engine/app/GameLoop.h"
#include "game/play/PlayFixture.h"
#include "game/play/wheel/CombineCharacterController.h"

#include <SDL2/SDL.h>

// Moves a finger across the wheel of the real game.
TEST_F(PlayFixture, SwipesBringTheirLettersToTheBoard)
{
    Player().TotalLevelId = 30;
    OpenLevel();
    PointerInput& finger = Game->Pointer();
    // A thumb that holds the tablet rests on the board.
    finger.Down(Get<WordsListController>().Words().front()->GetNode().WorldCenter(), 1);
    Run(0.1);
    for (const auto& row : Get<WordsListController>().Words())
    {
        const auto way = Get<CombineCharacterController>().GetTutorialPath(row->GetWord());
        finger.Down(way.front(), 2);
        for (const Vec2 place : way)
            finger.Move(place, 2);
        finger.Up(way.back(), 2);
        Run(0.06);
        EXPECT_TRUE(row->IsGuessed()) << "it counts before it is seen";
        EXPECT_FALSE(row->Characters()[0]->IsCharacterShown());
        Run(0.5);
        for (const auto& letter : row->Characters())
            EXPECT_TRUE(letter->IsCharacterShown());
    }
}

namespace
{
// What the system reports of a mouse or a finger in the window.
SDL_Event Report(bool isMouse, Uint32 motion, Vec2 part, SDL_Window& window)
{
    SDL_Event event{};
    event.type = motion;
    if (!isMouse)
    {
        event.tfinger.fingerId = 5;
        event.tfinger.x = part.X;
        event.tfinger.y = part.Y;
        return event;
    }
    int width = 0;
    int height = 0;
    SDL_GetWindowSize(&window, &width, &height);
    const int x = int(part.X * float(width));
    const int y = int(part.Y * float(height));
    if (motion == SDL_MOUSEMOTION)
    {
        event.motion.x = x;
        event.motion.y = y;
        return event;
    }
    event.button.button = SDL_BUTTON_LEFT;
    event.button.x = x;
    event.button.y = y;
    return event;
}
}

TEST_F(PlayFixture, MouseAndFingerFormTheSameWords)
{
    Player().TotalLevelId = 30;
    OpenLevel();
    GameWindow window(*Game, Window::Kind::Offscreen);
    GameLoop loop(*Game, window, 60);
    const Vec2 canvas = App::CanvasSize(Game->WindowSize());
    const auto rows = Get<WordsListController>().Words();
    for (const bool isMouse : {true, false})
    {
        const Ref<WordController> row = rows.at(size_t(isMouse));
        const auto report = [&](Uint32 motion, Vec2 place)
        {
            const Vec2 part{place.X / canvas.X + 0.5f, 0.5f - place.Y / canvas.Y};
            SDL_Event event = Report(isMouse, motion, part, window.Handle());
            SDL_PushEvent(&event);
        };
        const auto way = Get<CombineCharacterController>().GetTutorialPath(row->GetWord());
        report(isMouse ? SDL_MOUSEBUTTONDOWN : SDL_FINGERDOWN, way.front());
        for (const Vec2 place : way)
            report(isMouse ? SDL_MOUSEMOTION : SDL_FINGERMOTION, place);
        report(isMouse ? SDL_MOUSEBUTTONUP : SDL_FINGERUP, way.back());
        for (int i = 0; i < 3; ++i)
            loop.RunFrame();
        EXPECT_TRUE(row->IsGuessed()) << (isMouse ? "mouse" : "finger");
        Run(0.5);
    }
}
