#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

// Brings the buttons of the timed events to the final screen and takes them away.
class ScheduleEventsButtonAnimator : public Component
{
public:
    void Hide() { GetNode().SetOpacity(0); }

    Tween GetEndGameAppearAnimation()
    {
        Hide();
        return Tween::Fade(GetNode(), 1, Seconds);
    }
    Tween GetEndGameFadeAnimation() { return Tween::Fade(GetNode(), 0, Seconds); }

private:
    static constexpr float Seconds = 0.3f;
};
