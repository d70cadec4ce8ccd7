#pragma once

#include "engine/tweens/Sequence.h"

// A bright sky with rays, and the sea below: the scene behind a completed level. An otter can look out of the water.
class CheerScenery : public Component
{
public:
    // The sun stands that far below the upper edge, and keeps to that part of a taller screen.
    static CheerScenery& Build(Node& parent, float sunY, float sunLine);

    // Nothing is seen, and the otter, if there is one, is under water.
    void Setup(bool hasOtter);
    Sequence GetFadeAnimation(float opacity, float seconds);
    // It looks out of the water, or dives.
    Sequence GetOtterAnimation(bool isShown);

private:
    Ref<Node> _sky;
    Ref<Node> _otter;
    Ref<Node> _sea;
};
