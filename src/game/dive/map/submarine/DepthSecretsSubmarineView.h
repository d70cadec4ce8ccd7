#pragma once

#include "base/random/Random.h"
#include "engine/tweens/Sequence.h"
#include "game/dive/map/scroll/ItemsScrollControllerBase.h"

class DepthSecretsMapTicker;
class Image;
class SoundManager;

class DepthSecretsSubmarineBubbleParticleView : public PoolableObject
{
public:
    static DepthSecretsSubmarineBubbleParticleView& Build(Node& parent);

    void Move(Vec2 from, Vec2 to, float scale, float liveDuration);
    // Returns false when the bubble is gone.
    bool Rise(float seconds);

private:
    Vec2 _from;
    Vec2 _to;
    float _scale = 1;
    float _liveDuration = 1;
    float _age = 0;
};

// The bubbles that the submarine leaves in the water. They are children of this node, not of the submarine's, so they
// do not move along with the submarine.
class DepthSecretsSubmarineBubbleParticles : public Component
{
public:
    // Moves all bubbles, and adds a new one at the source after each interval.
    void Advance(float seconds, Vec2 source, float interval);
    void Stop();

private:
    void SpawnParticle(Vec2 source);

    Service<ScrollViewsPool> _pool;
    std::vector<DepthSecretsSubmarineBubbleParticleView*> _particles;
    Random _random{1};
    float _time = 0;
};

// The submarine bobs while it waits, and turns its propeller while it travels. Only the hull bobs, so the position of
// the node stays exact.
class DepthSecretsSubmarineView : public Component
{
public:
    static DepthSecretsSubmarineView& Build(Node& content);

    void Construct(DepthSecretsMapTicker& ticker);

    // The points are positions in the content.
    Sequence MoveByPath(std::vector<Vec2> points, float animationTime);

    void OnUpdate(float seconds) override;
    void OnDisable() override { _bubbles->Stop(); }

private:
    void EnterMovingState();
    void EnterIdleState();
    void OnIdleTick(float seconds);
    Vec2 Stern() const;

    Ref<Node> _hull;
    Ref<Image> _propeller;
    Ref<DepthSecretsSubmarineBubbleParticles> _bubbles;
    Service<SoundManager> _sounds;
    float _idleTime = 0;
    float _movingTime = 0;
    bool _isMoving = false;
};
