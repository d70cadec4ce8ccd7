#pragma once

#include "engine/tweens/Tween.h"

// Slides a counter into the screen and out again, between two places within its parent.
class AppearCounterAnimator : public Component
{
public:
    AppearCounterAnimator(Vec2 showPosition, Vec2 hidePosition, float duration)
        : _showPosition(showPosition),
          _hidePosition(hidePosition),
          _duration(duration)
    {
    }

    Tween GetShowAnimation() { return Tween::Move(this, _showPosition, _duration).SetEase(Ease::OutBack); }
    Tween GetHideAnimation() { return Tween::Move(this, _hidePosition, _duration).SetEase(Ease::InBack); }

private:
    const Vec2 _showPosition;
    const Vec2 _hidePosition;
    const float _duration;
};
