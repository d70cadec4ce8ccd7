#pragma once

#include "kit/widgets/Shapes.h"

// Sends out copies of a picture that grow and fade, one after another, for as long as it is shown.
class PulseImageEffect : public Component
{
public:
    static PulseImageEffect& AddTo(Node& parent, const Place& place, const std::string& picture);

    void OnEnable() override { _secondsToPulse = 0; }
    void OnUpdate(float seconds) override;
    void OnDisable() override;

private:
    size_t _next = 0;
    float _secondsToPulse = 0;
};
