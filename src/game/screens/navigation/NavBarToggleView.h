#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/time/timers/TimerView.h"

// What stands on a tab beside its icon and name: a badge and a countdown.
class NavBarToggleView : public Component
{
public:
    // Some tabs only say that there is news, not how much.
    static NavBarToggleView& Build(Node& tab, bool showsCount);

    void SetLocked(bool isLocked);
    // Below 0 there is no badge.
    void SetNotification(int count);
    // Seen only while the countdown runs.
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
