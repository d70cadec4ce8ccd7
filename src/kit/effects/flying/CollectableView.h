#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Seconds.
struct CollectableViewConfig : Object
{
    float AlphaDuration = 0.15f;
    float JumpDuration = 0.6f;
    // In world units, for whoever names no height.
    float JumpPower = 1;
    Ease JumpEase = Ease::InQuad;
    // The things of a swarm leave one after another.
    FloatRange JumpDelay{0.15f, 0.5f};
};

// Something that appears where it was earned and flies to where it is counted.
class CollectableView : public PoolableUIElement
{
public:
    // The height is told in world units. Both calls may be empty.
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

// A find of the monthly collections. Whoever lets it fly says which one.
class CollectionItemView : public CollectableView
{
public:
    static CollectionItemView& Build(Node& parent);
    void SetPicture(std::string picture);
};
