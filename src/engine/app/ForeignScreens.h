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

// Opens foreign screens, one at a time. The game stands meanwhile, as if the player had put it aside.
class ForeignScreens : public Object
{
public:
    ForeignScreens(IMachineClock& clock, int threads) : _clocks(clock), _queues(_clocks, threads) {}
    ~ForeignScreens() override { Retire(); }

    // Opens at the end of the frame, when everything is saved: the process may be killed behind the screen. A further
    // one waits its turn. The task goes on in the first frame after the player's return.
    Task<> RunForeignScreen(std::shared_ptr<ForeignScreen> screen);

    bool IsOpen() const { return _open != nullptr; }
    // One is open or about to open.
    bool IsBusy() const { return !_screens.empty(); }
    // The open one, or null.
    ForeignScreen* Current() const { return _open ? _screens.front().get() : nullptr; }

private:
    friend class App;

    // What the open screen has for itself: the game's locks do not reach it.
    struct OpenScreen
    {
        OpenScreen(Container& parent, Vec2 size) : Pointer(Input, &Keyboard), View("Foreign", parent, size) {}

        InputController Input;
        TextInput Keyboard;
        PointerInput Pointer;
        Stage View;
    };

    // While it lives, tweens and waits that begin belong to the frames of foreign screens.
    struct OwnFrames
    {
        explicit OwnFrames(ForeignScreens& screens) : Queues(screens._queues), Movements(screens._tweens) {}

        FrameQueues::Use Queues;
        Tweens::Use Movements;
    };

    void OpenNext(Container& parent, Vec2 size);
    // One frame of the open screen. Without one, what has begun behind an earlier screen goes on.
    void Step(double seconds);
    void CloseCurrent();

    Clocks _clocks;
    FrameQueues _queues;
    Tweens _tweens;
    // The first one is open or opens next.
    std::deque<std::shared_ptr<ForeignScreen>> _screens;
    std::unique_ptr<OpenScreen> _open;
};
