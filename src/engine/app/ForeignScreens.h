#pragma once

#include "base/tasks/Task.h"

#include <memory>

class App;

// Something that covers the game and takes all input: a full-screen ad, a purchase sheet, a sign-in page.
class IForeignScreen
{
public:
    virtual ~IForeignScreen() = default;
    // Runs its own loop and returns when the player is back.
    virtual void Run() = 0;
};

// Opens foreign screens. The game stands meanwhile, as if the player had put it aside.
class ForeignScreens : public Object
{
public:
    explicit ForeignScreens(App& app) : _app(app) {}

    // Opens at the end of the frame, when everything is saved: the process may be killed behind the screen.
    // The task goes on in a frame after the player's return.
    Task<> RunForeignScreen(std::shared_ptr<IForeignScreen> screen);

    bool IsOpen() const { return _isOpen; }

private:
    App& _app;
    bool _isOpen = false;
};
