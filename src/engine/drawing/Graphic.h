#pragma once

#include "base/geometry/Color.h"
#include "engine/nodes/Component.h"

#include <algorithm>

// The base of everything that a node can show. It has its own colour and opacity.
class Graphic : public Component
{
public:
    explicit Graphic(Color color = {}) : _color(color) {}

    Color GetColor() const { return _color; }
    void SetColor(Color color) { Set(_color, color); }
    float Alpha() const { return _color.A; }
    // Limited to 0 to 1, because the easing of a tween may overshoot.
    void SetAlpha(float alpha) { SetColor(_color.WithAlpha(std::clamp(alpha, 0.f, 1.f))); }

protected:
    // Changes a property, and has the node drawn again if the value is new.
    template <class T, class U>
    void Set(T& part, U&& value)
    {
        if (part == value)
            return;
        part = std::forward<U>(value);
        GetNode().MarkChanged();
    }

private:
    Color _color;
};
