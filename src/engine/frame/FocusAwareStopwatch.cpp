#include "engine/frame/FocusAwareStopwatch.h"

FocusAwareStopwatch::FocusAwareStopwatch(Clocks& clocks, AppLifeCycleController& lifeCycle)
    : _clocks(clocks),
      _lifeCycle(lifeCycle)
{
    _lifeCycle.AddLifeCycleItem(*this);
}

double FocusAwareStopwatch::ElapsedSeconds() const
{
    return _isRunning && !_isSuspended ? _accumulated + _clocks.RealTime() - _startMark : _accumulated;
}

void FocusAwareStopwatch::Start()
{
    if (_isRunning)
        return;
    _startMark = _clocks.RealTime();
    _isRunning = true;
}

void FocusAwareStopwatch::Stop()
{
    _accumulated = ElapsedSeconds();
    _isRunning = false;
}

void FocusAwareStopwatch::Reset()
{
    _isRunning = false;
    _accumulated = 0;
}

void FocusAwareStopwatch::Restart()
{
    Reset();
    Start();
}

void FocusAwareStopwatch::OnAppFocus(bool hasFocus)
{
    if (hasFocus)
        _startMark = _clocks.RealTime();
    else
        _accumulated = ElapsedSeconds();
    _isSuspended = !hasFocus;
}
