#pragma once

#include "base/events/Event.h"
#include "engine/app/GameWindow.h"

union SDL_Event;
struct SDL_Keysym;

// Plays the game in its window until the player closes it, and sleeps between the frames.
class GameLoop
{
public:
    GameLoop(App& app, GameWindow& window, int framesPerSecond);
    void Run();
    // Handles everything that the system has reported, then runs one frame.
    void RunFrame();

    // Brings the window to the front and notifies the game of a return from a pause. Works from any thread, even while
    // the window is minimised.
    static void Wake();

    // For a watchdog that checks that frames keep coming: there are none while the loop is paused.
    Event<> OnFrame;
    Event<bool> OnPaused;

private:
    void ComeToFront();
    void Handle(const SDL_Event& event);
    void Press(Vec2 place, int64_t finger);
    void HandleWindow(const SDL_Event& event);
    void HandleKey(const SDL_Keysym& key, bool isRepeat);
    // Ctrl and a letter, while the player is typing.
    void HandleShortcut(const SDL_Keysym& key);
    // Converts a position in the window (0 to 1, y down) to world coordinates.
    Vec2 ToWorld(Vec2 part) const;
    // Tells the system whether and where the player is typing, so that its on-screen keyboard does not cover the field.
    void UpdateKeyboard();
    void SetPaused(bool isPaused);
    // Returns early when the player touches something, so that the game responds at once.
    void SleepUntil(double time);

    App& _app;
    GameWindow& _window;
    const double _frameTime;
    double _lastFrame;
    bool _isPaused = false;
    bool _isOver = false;
    bool _hasKeyboard = false;
    Vec2 _fieldCorner;
};
