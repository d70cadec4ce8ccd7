#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

// Lets a row of the shop appear and disappear. Its node keeps its space in the list, while the canvas inside it fades
// and changes its size.
class ShopItemAnimator : public Component
{
public:
    explicit ShopItemAnimator(Node& canvas) : _canvas(canvas) {}

    // Unseen until AnimateShow.
    void OnSetup();
    Sequence AnimateShow();
    // Hides the row, but keeps its space in the list.
    Sequence AnimateClear();
    // Hides the row and closes the gap.
    Sequence AnimateHide();
    // Undoes all of the above.
    void OnReset();

private:
    Sequence Animate(float to, float seconds, Ease ease);

    Ref<Node> _canvas;
    // The node's full height, while AnimateHide has shrunk it.
    std::optional<float> _height;
};
