#pragma once

#include "engine/nodes/Component.h"
#include "kit/look/Colors.h"

// Two rings of light rays behind something precious. They turn in opposite directions and pulse while visible.
class LightEffect : public Component
{
public:
    static LightEffect& AddTo(Node& parent, const Place& place);

    // A soft disc of light behind the rays; Setup tints it, too.
    LightEffect& AddCircle();
    // If off, the effect waits for PlayAnimation.
    void SetPlayOnEnable(bool isPlaying);

    void Setup(Color color);
    // Always starts from the beginning.
    void PlayAnimation();
    void ResetAnimation();
};
