#pragma once

#include "engine/nodes/Component.h"
#include "kit/look/Colors.h"

// Two crowns of rays that turn against each other and breathe, behind something precious. They rest while hidden.
class LightEffect : public Component
{
public:
    static LightEffect& AddTo(Node& parent, const Place& place);

    // A soft disc of light behind the rays; Setup tints it, too.
    LightEffect& AddCircle();
    // Switched off, it waits to be played.
    void SetPlayOnEnable(bool isPlaying);

    void Setup(Color color);
    // Goes on when it was stopped.
    void PlayAnimation();
    void ResetAnimation();
};
