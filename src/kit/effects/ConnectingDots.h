#pragma once

#include "kit/widgets/Shapes.h"

#include <cmath>

// Three drops that rise one after the other, while an answer is on its way.
class ConnectingDots : public Component
{
public:
    void OnCreate() override
    {
        for (const float x : {-56.f, 0.f, 56.f})
            AddImage(GetNode(), Place::Center({32, 32}, {x, 0}), "glyphs/disc", Colors::Ocean);
    }

    void OnUpdate(float seconds) override
    {
        _time += seconds;
        for (float phase = _time * 6; const auto& dot : GetNode().Children())
            dot->SetPosition({dot->Position().X, 20 * std::max(0.f, std::sin(phase--))});
    }

private:
    float _time = 0;
};
