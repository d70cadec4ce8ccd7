#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"

// All that lives on the map moves together, and only while the map is seen: so it needs few pictures.
class DepthSecretsIdleClock : public Component
{
public:
    // With the seconds since the last one.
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
