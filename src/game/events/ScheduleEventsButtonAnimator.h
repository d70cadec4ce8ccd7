#pragma once

#include "engine/tweens/Sequence.h"

// Brings the buttons of the timed events to the final screen and takes them away.
class ScheduleEventsButtonAnimator : public Object
{
public:
    Sequence GetEndGameAppearAnimation() { return {}; }
    Sequence GetEndGameFadeAnimation() { return {}; }
};
