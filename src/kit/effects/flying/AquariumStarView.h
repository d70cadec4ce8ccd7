#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// A star for something new in the aquarium. It grows and flies to the star counter.
class AquariumStarView : public PoolableUIElement
{
public:
    static AquariumStarView& Build(Node& parent);
    Sequence PlayAnimation(Vec2 worldPosition, Callback<> onComplete);
};
