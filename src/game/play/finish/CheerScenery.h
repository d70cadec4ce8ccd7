#pragma once

#include "engine/tweens/Tween.h"

// A bright sky with rays, and the sea below: the scene behind a completed level. An otter can look out of the water.
class CheerScenery : public Component
{
public:
    static CheerScenery& Build(Node& parent);

    // Hidden at first.
    void SetOtter(bool isThere);
    Tween GetOtterAnimation();

private:
    Ref<Node> _otter;
};
