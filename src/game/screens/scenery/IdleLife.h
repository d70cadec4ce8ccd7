#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tweens.h"

#include <vector>

// Lets clouds drift and water sway, slowly and in whole units, so that few new pictures are needed.
class IdleLife : public Component
{
public:
    // Crosses the whole width of its parent again and again.
    void AddDrift(Node& node, float unitsPerSecond);
    // To and fro, so far to each side, once in so many seconds.
    void AddSway(Node& node, Vec2 distance, float seconds);

    void OnLateUpdate() override;

private:
    struct Mover
    {
        Ref<Node> Moved;
        // Of a drift in units a second; else how far it sways.
        float Speed = 0;
        Vec2 Distance;
        float Seconds = 1;
        Vec2 Start;
    };

    static Vec2 PlaceOf(const Mover& mover, float time);

    Service<const Tweens> _tweens;
    std::vector<Mover> _movers;
    float _time = 0;
};
