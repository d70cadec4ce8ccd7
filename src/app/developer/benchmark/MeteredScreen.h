#pragma once

#include "app/developer/benchmark/Measures.h"
#include "engine/app/GameWindow.h"

#include <cstdint>

struct MeteredFrames
{
    FrameTimes Times;
    // How many frames changed something visible, and how many requested memory.
    int Changed = 0;
    int Allocating = 0;
    uint64_t Allocations = 0;
};

// Records the processor time and the memory requests of each frame, from one picture to the next.
class MeteredScreen : public IPainter
{
public:
    explicit MeteredScreen(App& app, Window::Kind kind = Window::Kind::Shown);

    void Draw(Scene& scene, Scene* cover) override;
    void Present() override;

    // The frames since the last call of either function.
    MeteredFrames TakeAll();
    FrameTimes Take() { return TakeAll().Times; }

private:
    void BeginFrame();

    GameWindow _window;
    MeteredFrames _frames;
    double _lastSeconds = 0;
    uint64_t _lastAllocations = 0;
};
