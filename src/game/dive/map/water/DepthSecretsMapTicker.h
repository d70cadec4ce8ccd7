#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"

// Moves everything that lives on the map at the same moments, 15 times a second and only while the map is visible. This
// way few frames have to be drawn.
class DepthSecretsMapTicker : public Component
{
public:
    // The argument is the number of seconds since the last tick.
    Event<float> OnTick;

    void OnUpdate(float seconds) override
    {
        _seconds += seconds;
        if (_seconds >= TickSeconds)
            OnTick(std::exchange(_seconds, 0.f));
    }

private:
    static constexpr float TickSeconds = 0.066f;

    float _seconds = 0;
};
