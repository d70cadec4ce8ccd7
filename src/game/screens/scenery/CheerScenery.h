#pragma once

#include "engine/tweens/Sequence.h"

// A bright sky with rays, and the sea below: the scene behind a completed level. An otter can look out of the water.
class CheerScenery : public Component
{
public:
    // sunY is the sun's distance from the upper edge. On a taller screen, sunAnchorY is the part of the additional
    // height that goes above the sun.
    static CheerScenery& Build(Node& parent, float sunY, float sunAnchorY);

    // Makes everything transparent, and puts the otter under water if there is one.
    void Setup(bool hasOtter);
    Sequence GetFadeAnimation(float opacity, float seconds);
    // Lets the otter look out of the water, or dive.
    Sequence GetOtterAnimation(bool isShown);

private:
    Ref<Node> _sky;
    Ref<Node> _otter;
    Ref<Node> _sea;
};
