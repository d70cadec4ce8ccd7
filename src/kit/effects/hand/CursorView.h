#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// A hand that somebody lets point at a place for a while. One that always taps is the TutorialCursorView.
class CursorView : public PoolableUIElement
{
public:
    static CursorView& Build(Node& parent);

    Node& Hand() const { return *GetNode().Children().front(); }
    Tween ShowView(float duration);
    Tween HideView(float duration);
    // Away by so much and back, over and over.
    Sequence PlayAnimation(float deltaY, float stepDuration, int repeatCycles);
    // Above a dialog, until it is given back.
    void SetSorting(Layer layer, int order) { GetNode().SetLayer(layer, order); }

    void OnSetup() override { Hand().SetPosition({}); }
    void OnReset() override;
};
