#pragma once

#include "base/objects/Object.h"
#include "engine/frame/MachineClock.h"

// All clocks of the game. Game time stops while the game is paused or covered; real time never does.
class Clocks : public Object
{
public:
    explicit Clocks(IMachineClock& machine) : _machine(&machine) {}

    // The frame loop calls it once a frame with the seconds since the last one, without the length of a pause.
    void BeginFrame(double seconds);
    // Does the same without advancing the machine's clock, for a second set of clocks that shares it.
    void Advance(double seconds);

    // Game time in seconds, and the part of it that belongs to this frame.
    double Time() const { return _time; }
    double FrameTime() const { return _unscaledFrameTime * _scale; }
    double UnscaledTime() const { return _unscaledTime; }
    double UnscaledFrameTime() const { return _unscaledFrameTime; }
    double Scale() const { return _scale; }
    void SetScale(double scale) { _scale = scale; }

    // Seconds since the process started.
    double RealTime() const { return _machine->RealSeconds(); }
    int FrameNumber() const { return _frameNumber; }

    // The date of the device; the game asks its own date source instead.
    int64_t UtcTicks() const { return _machine->UtcTicks(); }
    int64_t LocalTicks() const;
    int64_t LocalOffsetTicks(int64_t utcTicks) const { return _machine->LocalOffsetTicks(utcTicks); }

private:
    IMachineClock* _machine;
    double _time = 0;
    double _unscaledTime = 0;
    double _unscaledFrameTime = 0;
    double _scale = 1;
    int _frameNumber = 0;
};
