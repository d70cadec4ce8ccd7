#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// A hand that points at something for a while. For a hand that keeps tapping use TutorialCursorView.
class CursorView : public PoolableUIElement
{
public:
    static CursorView& Build(Node& parent);

    Node& Hand() const { return *GetNode().Children().front(); }
    Tween ShowView(float duration);
    Tween HideView(float duration);
    // Moves the hand by deltaY and back, repeatCycles times.
    Sequence PlayAnimation(float deltaY, float stepDuration, int repeatCycles);
    // Draws the hand in another layer, for example above a dialog, until it returns to its pool.
    void SetSorting(Layer layer, int order) { GetNode().SetLayer(layer, order); }

    void OnSetup() override { Hand().SetPosition({}); }
    void OnReset() override;
};
