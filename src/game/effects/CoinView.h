#pragma once

#include "engine/tweens/Sequence.h"
#include "game/widgets/pools/UIElementsPool.h"

// Seconds; heights and shifts in world units.
struct CoinViewConfig : Object
{
    float AlphaDuration = 0.15f;
    float JumpDuration = 0.6f;
    Ease JumpEase = Ease::InQuad;
    float JumpPower = 1;
    // The coins of a swarm leave one after another.
    FloatRange JumpDelay{0.15f, 0.5f};
    float ReboundDuration = 0.5f;
    FloatRange ReboundOffset{-2, 2};
    FloatRange ReboundJumpPower{0.1f, 0.7f};
};

// A coin that appears where something was earned and flies to where coins are counted.
class CoinView : public PoolableUIElement
{
public:
    using Super = PoolableUIElement;

    static CoinView& Build(Node& parent);
    void Construct(CoinViewConfig& config) { _config = &config; }

    const CoinViewConfig& Config() const { return *_config; }

    // Both calls may be empty.
    Sequence PlayAnimation(
        Vec2 worldPosition, float jumpPower, float jumpDuration, Callback<> onViewAppeared, Callback<> onComplete);
    Sequence PlayCollectAnimation(Vec2 worldPosition, float jumpPower, Callback<> onComplete)
    {
        return PlayAnimation(worldPosition, jumpPower, _config->JumpDuration, nullptr, std::move(onComplete));
    }
    // There is no room for it: it falls off and vanishes.
    Sequence PlayReboundAnimation(Vec2 worldPosition, Callback<> onComplete);

private:
    CoinViewConfig* _config = nullptr;
};
