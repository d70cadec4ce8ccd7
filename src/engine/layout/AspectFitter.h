#pragma once

#include "engine/nodes/Component.h"

// Keeps its node in the middle of its parent, as large as the parent allows for this ratio of width to height.
class AspectFitter : public Component
{
public:
    explicit AspectFitter(float ratio = 1) : _ratio(ratio) {}

    float Ratio() const { return _ratio; }
    void SetRatio(float ratio)
    {
        _ratio = ratio;
        Fit();
    }
    void OnCreate() override { Fit(); }
    void OnResize() override { Fit(); }

private:
    void Fit()
    {
        const Node* parent = GetNode().Parent();
        if (!parent || _ratio <= 0)
            return;
        const Vec2 room = parent->Size();
        const float width = std::min(room.X, room.Y * _ratio);
        // Stretched anchors, so that the node hears when its parent changes.
        const Vec2 size{width, width / _ratio};
        const Place place{{0, 0}, {1, 1}, {0.5f, 0.5f}, {}, size - room};
        if (GetNode().GetPlace() != place)
            GetNode().SetPlace(place);
    }

    float _ratio;
};
