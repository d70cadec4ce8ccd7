#pragma once

#include "base/tasks/Task.h"
#include "engine/app/ForeignScreen.h"
#include "engine/app/Stage.h"
#include "engine/frame/FrameQueues.h"
#include "engine/input/PointerInput.h"
#include "engine/input/TextInput.h"
#include "engine/tweens/Tweens.h"

#include <deque>
#include <memory>

// Opens foreign screens, one at a time. Meanwhile the game is paused, as if the player had switched to another app.
class ForeignScreens : public Object
{
public:
    ForeignScreens(IMachineClock& clock, int threads) : _clocks(clock), _queues(_clocks, threads) {}
    ~ForeignScreens() override { Retire(); }

    // Opens at the end of the frame, when everything is saved: the process may be killed behind the screen. Further
    // screens wait their turn. The task continues in the first frame after the player has returned.
    Task<> RunForeignScreen(std::shared_ptr<ForeignScreen> screen);

    bool IsOpen() const { return _openScreen != nullptr; }
    // Whether a screen is open or about to open.
    bool IsBusy() const { return !_screens.empty(); }
    // The open one, or null.
    ForeignScreen* Current() const { return _openScreen ? _screens.front().get() : nullptr; }

private:
    friend class App;

    // The open screen has its own input, so the game's locks do not affect it.
    struct OpenScreen
    {
        OpenScreen(Container& parent, Vec2 size) : Pointer(Input, &Keyboard), View("Foreign", parent, size) {}

        InputController Input;
        TextInput Keyboard;
        PointerInput Pointer;
        Stage View;
    };

    // While this object exists, new tweens and waits run in the frames of foreign screens, not in those of the game.
    struct UseOwnFrames
    {
        explicit UseOwnFrames(ForeignScreens& screens) : Queues(screens._queues), Movements(screens._tweens) {}

        FrameQueues::Use Queues;
        Tweens::Use Movements;
    };

    void OpenNext(Container& parent, Vec2 size);
    // Runs one frame of the open screen. Without one, the tweens and waits that earlier screens started still continue.
    void Step(double seconds);
    void CloseCurrent();

    Clocks _clocks;
    FrameQueues _queues;
    Tweens _tweens;
    // The first one is open or opens next.
    std::deque<std::shared_ptr<ForeignScreen>> _screens;
    std::unique_ptr<OpenScreen> _openScreen;
};
