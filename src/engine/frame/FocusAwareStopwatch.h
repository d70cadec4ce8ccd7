#pragma once

#include "engine/frame/AppLifeCycleController.h"
#include "engine/frame/Clocks.h"

// Measures the time that the player spends in front of the game: it stops while the game has no focus or is paused.
class FocusAwareStopwatch : public Object, ILifeCycleSubscriber
{
public:
    FocusAwareStopwatch(Clocks& clocks, AppLifeCycleController& lifeCycle);
    ~FocusAwareStopwatch() override { Dispose(); }

    void Start();
    void Stop();
    void Reset();
    void Restart();
    bool IsRunning() const { return _isRunning; }
    double ElapsedSeconds() const;
    // Stops listening to focus and pause.
    void Dispose() { _lifeCycle.RemoveLifeCycleItem(*this); }

private:
    void OnAppFocus(bool hasFocus) override;
    void OnAppPause(bool isPaused) override { OnAppFocus(!isPaused); }
    void OnAppQuit() override { Stop(); }

    Clocks& _clocks;
    AppLifeCycleController& _lifeCycle;
    bool _isRunning = false;
    bool _isSuspended = false;
    double _startMark = 0;
    double _accumulated = 0;
};
