#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

class ITimerController;
class TimerView;

// How long the slots stay: in days and hours while it is a day or more, then as a clock. It stays at zero when the
// time is over, because the slots that are shown stay, too.
class StoreActivitiesTimerView : public Component
{
public:
    static StoreActivitiesTimerView& Build(Node& parent, const Place& place);

    void Initialize(ITimerController& timer);
    void PlayPulseAnimation();

    void OnUpdate(float seconds) override;

private:
    void OnTimerEnd();

    Ref<TimerView> _time;
    bool _isInDays = false;
    Tween _pulse;
};
