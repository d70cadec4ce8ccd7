#pragma once

#include "game/effects/BaseCollectEffect.h"
#include "game/effects/CoinView.h"

// Coins that can be heard: when they appear, when they leave and when each arrives.
class CollectCoinsEffect : public BaseCollectEffect<CoinView>
{
public:
    static CollectCoinsEffect& Build(Node& parent);

    Sequence PlayAnimation(
        const std::vector<Vec2>& spawnPositions, const Node& target, float jumpPower, const HitCallback& onHit,
        const Callback<>& onComplete) override;
};
