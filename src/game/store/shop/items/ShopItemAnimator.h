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
    // Opens a gap for the row, and shows it there.
    Sequence AnimateReturn();
    // Undoes all of the above.
    void OnReset();

private:
    Sequence Animate(float to, float seconds, Ease ease);
    Tween AnimateHeight(float from, float to);

    Ref<Node> _canvas;
    // The node's full height, while it is shrunk.
    std::optional<float> _height;
};
