#pragma once

#include "kit/effects/flying/CollectableView.h"

// A coin that flies to a counter.
class CoinView : public CollectableView
{
public:
    static CoinView& Build(Node& parent);
    // For a coin that finds no room, as in a full money box: it bounces off and fades out.
    Sequence PlayReboundAnimation(Vec2 worldPosition, Callback<> onComplete);
};
