#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Lets a swarm of small things fly from where they were earned to where they are counted. Whoever takes the effect
// from its pool gives it back when it is over; the things that fly come back by themselves.
template <class TCollectObject>
class BaseCollectEffect : public PoolableUIElement
{
public:
    // Called for each thing that arrives, while it is still there.
    using HitCallback = Callback<TCollectObject*>;

    // From world positions to the middle of the target, where that is now. The height is told in world units.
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
            const Callback<> giveBack = Pool().GiveBack(object);
            const auto arrive = [onHit, giveBack](TCollectObject& arriving)
            {
                onHit(&arriving);
                giveBack();
            };
            swarm.Insert(0, object.PlayCollectAnimation(targetPosition, jumpPower, Callback<>(&object, arrive)));
            // When the flight is broken off.
            swarm.OnKill(giveBack);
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
    // Dresses a thing before it flies.
    virtual void InitCollectObject(TCollectObject&) {}
};
