#include "app/developer/benchmark/MeteredScreen.h"

#include "app/developer/benchmark/Allocations.h"

#include <utility>

MeteredScreen::MeteredScreen(App& app, Window::Kind kind) : _window(app, kind)
{
    app.SetPainter(this);
    BeginFrame();
}

void MeteredScreen::Draw(Scene& scene, Scene* cover)
{
    _frames.Changed += scene.Root().HasChanged() || (cover && cover->Root().HasChanged());
    _window.GetScreen().Draw(scene, cover);
}

void MeteredScreen::Present()
{
    const uint64_t allocations = CountAllocations() - _lastAllocations;
    _window.GetScreen().Present();
    _frames.Allocating += allocations > 0;
    _frames.Allocations += allocations;
    const double before = _lastSeconds;
    BeginFrame();
    _frames.Times.Add((_lastSeconds - before) * 1000);
    // Leaves out the memory that the list of times has just requested.
    _lastAllocations = CountAllocations();
}

MeteredFrames MeteredScreen::TakeAll()
{
    BeginFrame();
    return std::exchange(_frames, {});
}

void MeteredScreen::BeginFrame()
{
    _lastSeconds = ProcessorSeconds();
    _lastAllocations = CountAllocations();
}
