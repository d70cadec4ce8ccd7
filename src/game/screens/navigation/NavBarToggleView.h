#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/time/timers/TimerView.h"

// Adds a badge, a countdown and a lock to a tab.
class NavBarToggleView : public Component
{
public:
    // Without showsCount the badge shows "!" instead of a number.
    static NavBarToggleView& Build(Node& tab, bool showsCount);

    void SetLocked(bool isLocked);
    // A negative count hides the badge.
    void SetNotification(int count);
    // The countdown is visible only while it runs.
    void SetTimer(ITimerController& timer);

    void OnPause(bool isPaused) override;

private:
    void ShowTimerWhileItRuns();

    Ref<Node> _lock;
    Ref<Label> _badge;
    Ref<TimerView> _timer;
    Ref<Node> _timerChip;
    Ref<ITimerController> _countdown;
    bool _showsCount = true;
};
