#pragma once

#include "engine/tweens/Sequence.h"

// A bright sky with rays, and the sea below: the scene behind a completed level. An otter can look out of the water.
class CheerScenery : public Component
{
public:
    static CheerScenery& Build(Node& parent);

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
