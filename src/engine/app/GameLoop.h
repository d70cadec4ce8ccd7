#pragma once

#include "base/events/Event.h"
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

    // From any thread, also while the loop waits minimised: the window comes to the front, and the game hears a return
    // from a pause.
    static void Wake();

    // For whoever watches that frames come: none does while the loop is paused.
    Event<> OnFrame;
    Event<bool> OnPaused;

private:
    void ComeToFront();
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
