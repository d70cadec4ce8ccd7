#pragma once

#include "base/random/Random.h"
#include "engine/drawing/shapes/ParticleView.h"
#include "engine/pools/ObjectsPool.h"

class SoundManager;
class UIElementsPool;

// A small thing that appears on the screen for a while or flies across it: a coin, a bubble, a label.
class PoolableUIElement : public PoolableObject
{
protected:
    UIElementsPool& Pool() const { return *_pool; }
    SoundManager& Sounds() const { return *_sounds; }
    float Pick(FloatRange range) const;

private:
    Service<UIElementsPool> _pool;
    Service<SoundManager> _sounds;
};

class UIElementsPool : public BaseObjectsPool<PoolableUIElement>
{
public:
    // A separate generator, so that effects do not change the random numbers of the game.
    Random RandomSource{1};

    using BaseObjectsPool::GetFromPool;

    template <class T>
    T& GetFromPool(float size, Node& parent)
    {
        T& element = GetFromPool<T>(parent);
        element.GetNode().SetScale(size);
        return element;
    }

    template <class T>
    T& GetFromPool(Vec2 position, float size, Node& parent)
    {
        T& element = GetFromPool<T>(position, parent);
        element.GetNode().SetScale(size);
        return element;
    }

    void ReturnToPool(PoolableUIElement& element) override
    {
        element.GetNode().SetScale(1);
        BaseObjectsPool::ReturnToPool(element);
    }
};

inline float PoolableUIElement::Pick(FloatRange range) const
{
    return _pool->RandomSource.Range(range.Min, range.Max);
}
