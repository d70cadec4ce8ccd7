#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

// Lets a row of the shop come and go. Its node keeps the room in the list; the canvas inside fades and grows.
class ShopItemAnimator : public Component
{
public:
    explicit ShopItemAnimator(Node& canvas) : _canvas(canvas) {}

    // Unseen until AnimateShow.
    void OnSetup();
    Sequence AnimateShow();
    // Its room stays.
    Sequence AnimateClear();
    // The rows below close up, too.
    Sequence AnimateHide();
    // As it was before any of them.
    void OnReset();

private:
    Sequence Animate(float to, float seconds, Ease ease);

    Ref<Node> _canvas;
    // Of its node, while that is shrunk.
    std::optional<float> _height;
};
