#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Lets a swarm of small items fly from where they were earned to their counter. The caller returns the effect to its
// pool at the end; the items return by themselves.
template <class TCollectObject>
class BaseCollectEffect : public PoolableUIElement
{
public:
    // Called for each item that arrives, before it returns to the pool.
    using HitCallback = Callback<TCollectObject*>;

    // Flies from world positions to the current centre of the target. jumpPower is the height of the arc in world
    // units.
    virtual Sequence PlayAnimation(
        const std::vector<Vec2>& spawnPositions, const Node& target, float jumpPower, const HitCallback& onHit,
        const Callback<>& onComplete)
    {
        const Vec2 targetPosition = target.WorldCenter();
        Sequence swarm;
        for (const Vec2 position : spawnPositions)
        {
            auto& object = Pool().template GetFromPool<TCollectObject>(position, GetNode());
            InitCollectObject(object);
            const Callback<> returnToPool = Pool().MakeReturnCallback(object);
            const auto arrive = [onHit, returnToPool](TCollectObject& arriving)
            {
                onHit(&arriving);
                returnToPool();
            };
            swarm.Insert(0, object.PlayCollectAnimation(targetPosition, jumpPower, Callback<>(&object, arrive)));
            // Needed if the flight is cut short.
            swarm.OnKill(returnToPool);
        }
        swarm.OnComplete(onComplete);
        return swarm;
    }

protected:
    template <class T>
    static T& BuildAs(Node& parent)
    {
        return parent.AddNode(std::string(TypeName<T>()), Place::Center({})).template Add<T>();
    }
    // Sets the look of an item before it flies.
    virtual void InitCollectObject(TCollectObject&) {}
};
