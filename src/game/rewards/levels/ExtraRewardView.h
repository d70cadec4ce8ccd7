#pragma once

#include "kit/effects/flying/HintView.h"
#include "kit/goods/GoodsMap.h"

class ItemCounterView;

// A row of places into which helpers jump, each with its amount.
class ExtraRewardView : public Component
{
public:
    static ExtraRewardView& Build(Node& parent, const Place& place);

    // The helpers jump from the given world position. Other goods are not shown.
    Sequence PlayCollectHintsAnimation(const GoodsMap& goods, Vec2 startPosition);
    void ResetView();

private:
    Service<UIElementsPool> _pool;
    Service<SoundManager> _sounds;
    std::vector<Ref<ItemCounterView>> _counters;
    std::vector<PoolRef<HintView>> _hints;
};
