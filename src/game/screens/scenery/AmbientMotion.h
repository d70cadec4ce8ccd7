#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tweens.h"

#include <vector>

// Lets clouds drift and boats sway, slowly and in whole units, so that the screen is seldom redrawn.
class AmbientMotion : public Component
{
public:
    // Crosses the whole width of its parent again and again.
    void AddDrift(Node& node, float unitsPerSecond);
    // The node swings by this distance to each side, once in so many seconds.
    void AddSway(Node& node, Vec2 distance, float seconds);

    void OnLateUpdate() override;

private:
    struct Mover
    {
        Ref<Node> Moved;
        // In units per second. 0 for a node that sways.
        float Speed = 0;
        Vec2 Distance;
        float Seconds = 1;
        Vec2 Start;
    };

    static Vec2 PositionOf(const Mover& mover, float time);

    Service<const Tweens> _tweens;
    std::vector<Mover> _movers;
    float _time = 0;
};
