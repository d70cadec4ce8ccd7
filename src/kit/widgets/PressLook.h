#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/tweens/Tween.h"
#include "kit/look/Motion.h"

// Shrinks a control, or a part of it, a little while a finger is on it. For controls without a panel for the pressed
// state.
class PressLook : public Component, public IPointerDown, public IPointerUp
{
public:
    explicit PressLook(Node& shrinking) : _shrinking(shrinking) {}

    void OnPointerDown(PointerEvent&) override
    {
        constexpr float distance = 10;
        ScaleTo(1 - distance / _shrinking->Size().X, Motion::Press, Ease::OutQuad);
    }
    void OnPointerUp(PointerEvent&) override { ScaleTo(1, Motion::Release, Ease::OutBack); }

private:
    void ScaleTo(float scale, float seconds, Ease ease)
    {
        _scaling.Kill();
        _scaling = Tween::Scale(*_shrinking, scale, seconds).SetEase(ease);
    }

    Ref<Node> _shrinking;
    Tween _scaling;
};
