#pragma once

#include "kit/effects/flying/BubbleView.h"

// The bubbles that one feature lets fly.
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

    // Takes away those that still fly for this feature.
    void ResetEffect()
    {
        for (const auto& bubble : std::exchange(_bubbles, {}))
            if (bubble)
                bubble->ResetView();
    }

private:
    UIElementsPool& _pool;
    // A bubble that has come back may fly for somebody else: then its PoolRef is empty.
    std::vector<PoolRef<BubbleView>> _bubbles;
};
