#include "engine/frame/Clocks.h"

void Clocks::BeginFrame(double seconds)
{
    _machine->OnFrame(seconds);
    Advance(seconds);
}

void Clocks::Advance(double seconds)
{
    ++_frameNumber;
    _unscaledFrameTime = seconds;
    _unscaledTime += seconds;
    _time += seconds * _scale;
}

int64_t Clocks::LocalTicks() const
{
    const int64_t utc = UtcTicks();
    return utc + LocalOffsetTicks(utc);
}
