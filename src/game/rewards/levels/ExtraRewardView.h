#pragma once

#include "kit/effects/flying/HintView.h"
#include "kit/goods/GoodsMap.h"

class ItemCounterView;

// A row of places into which helpers jump, each with its amount.
class ExtraRewardView : public Component
{
public:
    static ExtraRewardView& Build(Node& parent, const Place& place);

    void Construct(UIElementsPool& pool, SoundManager& sounds)
    {
        _pool = &pool;
        _sounds = &sounds;
    }

    // From a world position. Other goods than helpers are not shown.
    Sequence PlayCollectHintsAnimation(const GoodsMap& goods, Vec2 startPosition);
    void ResetView();

private:
    UIElementsPool* _pool = nullptr;
    SoundManager* _sounds = nullptr;
    std::vector<Ref<ItemCounterView>> _counters;
    std::vector<PoolRef<HintView>> _hints;
};
