#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

// Fades the buttons of the timed events in and out on the final screen.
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
