#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// The star of something new in the aquarium: it grows and flies to where stars are counted.
class AquariumStarView : public PoolableUIElement
{
public:
    static AquariumStarView& Build(Node& parent);
    Sequence PlayAnimation(Vec2 worldPosition, Callback<> onComplete);
};
