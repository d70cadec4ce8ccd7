#pragma once

#include "engine/drawing/shapes/ParticleView.h"
#include "engine/pools/ObjectsPool.h"
#include "engine/tweens/Tween.h"

// A burst of particles on a node with a ParticleView.
class PoolableParticlesEffect : public PoolableObject
{
public:
    explicit PoolableParticlesEffect(bool isLooped = false) : _isLooped(isLooped) {}

    // Raised two seconds after the start; never for a looped effect.
    Event<> OnParticlesPlayed;
    // Changes the picture of the particles, from the next burst on.
    void SetupSprite(std::string picture);

    void OnInitialize() override { _particles = Find<ParticleView>(); }
    void OnSetup() override;
    void OnReset() override;

private:
    Ref<ParticleView> _particles;
    Tween _playTimer;
    bool _isLooped;
};

// Effects return to the pool by themselves, unless they are looped.
class EffectsPool : public BaseObjectsPool<PoolableParticlesEffect>
{
public:
    template <class T>
    T& GetFromPool(Vec2 position, Node& parent)
    {
        T& effect = BaseObjectsPool::GetFromPool<T>(position, parent);
        effect.OnParticlesPlayed.Add(MakeReturnCallback(effect));
        return effect;
    }
};
