#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

class ITimerController;
class TimerView;

// Shows how long the slots remain: in days and hours, and as a clock on the last day. When the time is over it stays at
// zero, because the open shop still shows the old slots.
class StoreActivitiesTimerView : public Component
{
public:
    static StoreActivitiesTimerView& Build(Node& parent, const Place& place);

    void Initialize(ITimerController& timer);
    void PlayPulseAnimation();

private:
    void OnTimerEnd();

    Ref<TimerView> _time;
    Tween _pulse;
};
