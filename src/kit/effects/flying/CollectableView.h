#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Durations are in seconds.
struct CollectableViewConfig : Object
{
    float AlphaDuration = 0.15f;
    float JumpDuration = 0.6f;
    // The height of the arc in world units, if the caller passes none.
    float JumpPower = 1;
    Ease JumpEase = Ease::InQuad;
    // Drawn at random, so that the items of a swarm do not all leave at once.
    FloatRange JumpDelay{0.15f, 0.5f};
};

// An item that appears where it was earned and flies to its counter.
class CollectableView : public PoolableUIElement
{
public:
    // jumpPower is the height of the arc in world units. Both callbacks may be empty.
    Sequence PlayAnimation(
        Vec2 worldPosition, float jumpPower, float jumpDuration, Callback<> onViewAppeared, Callback<> onComplete);
    Sequence PlayAnimation(Vec2 worldPosition, Callback<> onComplete)
    {
        return PlayCollectAnimation(worldPosition, _config->JumpPower, std::move(onComplete));
    }
    Sequence PlayCollectAnimation(Vec2 worldPosition, float jumpPower, float jumpDuration, Callback<> onViewAppeared)
    {
        return PlayAnimation(worldPosition, jumpPower, jumpDuration, std::move(onViewAppeared), nullptr);
    }
    Sequence PlayCollectAnimation(Vec2 worldPosition, float jumpPower, Callback<> onComplete)
    {
        return PlayAnimation(worldPosition, jumpPower, _config->JumpDuration, nullptr, std::move(onComplete));
    }

protected:
    const CollectableViewConfig& Config() const { return *_config; }

private:
    Service<CollectableViewConfig> _config;
};

// Energy for the dive.
class EnergyCollectableView : public CollectableView
{
public:
    static EnergyCollectableView& Build(Node& parent);
};

// A star of a daily level.
class RuvuvovodStarView : public CollectableView
{
public:
    static RuvuvovodStarView& Build(Node& parent);
};

// A find of the monthly collections. Call SetPicture before it flies.
class CollectionItemView : public CollectableView
{
public:
    static CollectionItemView& Build(Node& parent);
    void SetPicture(std::string picture);
};
