#pragma once

#include "kit/effects/flying/HintView.h"
#include "kit/effects/swarms/AudibleCollectEffect.h"

// Helpers that fly to the bag, of several kinds at once.
class CollectItemsEffect : public AudibleCollectEffect<HintView>
{
public:
    static CollectItemsEffect& Build(Node& parent) { return BuildAs<CollectItemsEffect>(parent); }
    CollectItemsEffect()
        : AudibleCollectEffect({AudioName::HintIn, AudioName::HintFly, ArrayAudioPlayerName::CollectHint})
    {
    }

    void SetupItemScale(float scale) { _itemViewScale = scale; }
    // counts holds the number of items for each sprite id of HintView. Positions beyond their sum get the last id.
    Sequence PlayItemCollectAnimation(
        const std::vector<Vec2>& spawnPositions, const std::vector<int>& counts, const Node& target, float jumpPower,
        const HitCallback& onHit, const Callback<>& onComplete);
    void OnSetup() override { _itemViewScale = 1; }

protected:
    void InitCollectObject(HintView& item) override;

private:
    float _itemViewScale = 1;
    // The pictures of the items, in the order in which they appear.
    std::vector<int> _spriteIds;
    size_t _next = 0;
};
