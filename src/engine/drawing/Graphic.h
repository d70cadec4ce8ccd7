#pragma once

#include "base/geometry/Color.h"
#include "engine/nodes/Component.h"

#include <algorithm>

// Whatever a node shows: it has a colour and an opacity of its own.
class Graphic : public Component
{
public:
    explicit Graphic(Color color = {}) : _color(color) {}

    Color GetColor() const { return _color; }
    void SetColor(Color color) { Set(_color, color); }
    float Alpha() const { return _color.A; }
    // An ease that overshoots must not.
    void SetAlpha(float alpha) { SetColor(_color.WithAlpha(std::clamp(alpha, 0.f, 1.f))); }

protected:
    // Changes a part of the looks and asks for a new picture when it differs.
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
