#pragma once

#include "kit/effects/flying/BubbleView.h"

// The flying bubbles of one feature.
class FlyBubblesEffect : public Object
{
public:
    explicit FlyBubblesEffect(UIElementsPool& pool) : _pool(pool) {}

    BubbleView& SpawnBubble(Node& spawn, Vec2 worldPosition, Callback<> onComplete, bool isPlaySound)
    {
        auto& bubble = _pool.GetFromPool<BubbleView>(spawn.WorldPosition(), spawn);
        bubble.PlayAnimation(worldPosition, std::move(onComplete), isPlaySound);
        std::erase_if(_bubbles, [](const auto& other) { return !other; });
        _bubbles.emplace_back(bubble);
        return bubble;
    }

    // Removes the bubbles that are still flying.
    void ResetEffect()
    {
        for (const auto& bubble : std::exchange(_bubbles, {}))
            if (bubble)
                bubble->ResetView();
    }

private:
    UIElementsPool& _pool;
    // A bubble that has returned to the pool may be in use by another feature. Its PoolRef is then empty.
    std::vector<PoolRef<BubbleView>> _bubbles;
};
