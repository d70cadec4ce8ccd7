#pragma once

#include "kit/effects/flying/CollectableView.h"

// A coin on its way to where coins are counted.
class CoinView : public CollectableView
{
public:
    static CoinView& Build(Node& parent);
    // There is no room for it: it falls off and vanishes.
    Sequence PlayReboundAnimation(Vec2 worldPosition, Callback<> onComplete);
};
