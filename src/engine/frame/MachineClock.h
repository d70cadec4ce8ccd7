#pragma once

#include "base/dates/TimeSpan.h"

// The clocks of the machine. Whoever starts the game chooses real or manual ones. Dates are counted in ticks of 100
// nanoseconds since the first day of the year 1.
class IMachineClock
{
public:
    virtual ~IMachineClock() = default;

    // Seconds since the process started. Runs evenly, even while the game is paused or the device sleeps.
    virtual double RealSeconds() const = 0;
    // The date of the device in UTC. It may jump, also backwards.
    virtual int64_t UtcTicks() const = 0;
    // What the time zone adds to a date in UTC.
    virtual int64_t LocalOffsetTicks(int64_t utcTicks) const = 0;

    // Called in each frame with its length.
    virtual void OnFrame(double seconds) = 0;
};

class SystemClock : public IMachineClock
{
public:
    SystemClock();

    double RealSeconds() const override;
    int64_t UtcTicks() const override;
    int64_t LocalOffsetTicks(int64_t utcTicks) const override;
    // Checks the time zone again, because the player may have travelled to another one.
    void OnFrame(double) override;

private:
    double _start;
};

// Advances with the frames instead of real time, so that a journey gives the same result at any speed. Tests can set
// it.
class ManualClock : public IMachineClock
{
public:
    double RealSeconds() const override { return _realSeconds; }
    int64_t UtcTicks() const override;
    int64_t LocalOffsetTicks(int64_t) const override { return _localOffset; }
    void OnFrame(double seconds) override { Advance(seconds); }

    // Time goes by without a frame.
    void Advance(double seconds) { _realSeconds += seconds; }
    // Changes the date only.
    void SetUtcTicks(int64_t ticks) { _utcAtStart += ticks - UtcTicks(); }
    void SetLocalOffsetTicks(int64_t ticks) { _localOffset = ticks; }

private:
    double _realSeconds = 0;
    // 1 March 2026.
    int64_t _utcAtStart = 739'675 * TimeSpan::TicksPerDay;
    int64_t _localOffset = 0;
};
