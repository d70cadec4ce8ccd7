#include "kit/effects/swarms/CollectItemsEffect.h"

#include <algorithm>

Sequence CollectItemsEffect::PlayItemCollectAnimation(
    const std::vector<Vec2>& spawnPositions, const std::vector<int>& counts, const Node& target, float jumpPower,
    const HitCallback& onHit, const Callback<>& onComplete)
{
    _spriteIds.clear();
    for (size_t id = 0; id < counts.size(); ++id)
        _spriteIds.insert(_spriteIds.end(), size_t(std::max(0, counts[id])), int(id));
    _next = 0;
    return PlayAnimation(spawnPositions, target, jumpPower, onHit, onComplete);
}

void CollectItemsEffect::InitCollectObject(HintView& item)
{
    item.GetNode().SetScale(_itemViewScale);
    item.SetSpriteId(_spriteIds.at(_next));
    _next = std::min(_next + 1, _spriteIds.size() - 1);
}
