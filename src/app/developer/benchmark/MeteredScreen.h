#pragma once

#include "app/developer/benchmark/Measures.h"
#include "engine/app/GameWindow.h"

#include <cstdint>

struct MeteredFrames
{
    FrameTimes Times;
    // In so many of them something has changed that is seen, or memory was asked for.
    int Changed = 0;
    int Asking = 0;
    uint64_t Requests = 0;
};

// Notes what each frame costs, from one picture to the next.
class MeteredScreen : public IPainter
{
public:
    explicit MeteredScreen(App& app, Window::Kind kind = Window::Kind::Shown);

    void Draw(Scene& scene, Scene* cover) override;
    void Present() override;

    // Those since the last call of either.
    MeteredFrames TakeAll();
    FrameTimes Take() { return TakeAll().Times; }

private:
    void BeginFrame();

    GameWindow _window;
    MeteredFrames _frames;
    double _lastSeconds = 0;
    uint64_t _lastRequests = 0;
};
