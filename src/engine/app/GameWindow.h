#pragma once

#include "engine/app/App.h"
#include "engine/drawing/Screen.h"

// The window that shows a game.
class GameWindow
{
public:
    // Fails with a clear sentence when there is no display.
    explicit GameWindow(App& app, Window::Kind kind = Window::Kind::Shown);
    ~GameWindow() { _app.SetPainter(nullptr); }
    GameWindow(const GameWindow&) = delete;

    Screen& GetScreen() { return _screen; }
    SDL_Window& Handle() { return _window.Handle(); }

private:
    App& _app;
    PictureLoader _loader;
    Window _window;
    Screen _screen;
};
