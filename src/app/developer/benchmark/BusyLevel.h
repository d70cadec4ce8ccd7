#pragma once

#include "engine/drawing/shapes/ParticleView.h"
#include "engine/tweens/Tween.h"

// A level in its busiest moment, always the same: scenery, slots, letters, buttons, and tiles that fly through sparks.
class BusyLevel : public Component
{
public:
    static BusyLevel& Build(Node& parent);

    void OnStart() override;
    void StopMovement();

private:
    std::vector<Ref<Node>> _tiles;
    Ref<ParticleView> _sparks;
};
