#pragma once

#include "engine/app/GameWindow.h"

union SDL_Event;

// Plays the game in its window until the player closes it, and sleeps between the frames.
class GameLoop
{
public:
    GameLoop(App& app, GameWindow& window, int framesPerSecond);
    void Run();
    // One frame with everything that the system has reported before.
    void RunFrame();

private:
    void Handle(const SDL_Event& event);
    void HandleWindow(const SDL_Event& event);
    void HandleKey(const SDL_Event& event);
    // From parts of the window (0 to 1, y down) to the world.
    Vec2 ToWorld(Vec2 part) const;
    void SetPaused(bool isPaused);
    // A touch is answered at once.
    void SleepUntil(double time);

    App& _app;
    GameWindow& _window;
    const double _frameTime;
    double _lastFrame;
    bool _isPaused = false;
    bool _isOver = false;
    bool _hasKeyboard = false;
};
