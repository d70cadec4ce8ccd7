#include "kit/widgets/controls/Slider.h"

#include <algorithm>

Slider& AddSlider(Node& parent, const Place& place)
{
    constexpr float thumbSize = 72;
    Node& node = parent.AddNode("Slider", place);
    AddImage(node, Place::Stretch({0, 0.5f}, {1, 0.5f}, {0, -16, 0, -16}), "panels/track");
    Node& track = node.AddNode("Way", Place::Fill(thumbSize / 2, 0, thumbSize / 2, 0));
    auto& slider = node.Add<Slider>(
        AddImage(track, Place::Center({thumbSize, thumbSize}), "panels/plain-pill", Colors::Ocean).GetNode());
    slider.SetValueWithoutNotify(0);
    return slider;
}

void Slider::SetRange(float min, float max)
{
    _min = min;
    _max = std::max(min, max);
    SetValueWithoutNotify(_value);
}

void Slider::SetValue(float value)
{
    const float before = _value;
    SetValueWithoutNotify(value);
    if (_value != before)
        OnValueChanged(_value);
}

void Slider::SetValueWithoutNotify(float value)
{
    _value = std::clamp(value, _min, _max);
    const Vec2 anchor{_max > _min ? (_value - _min) / (_max - _min) : 0, 0.5f};
    _thumb->SetAnchors(anchor, anchor);
}

void Slider::OnDrag(PointerEvent& event)
{
    const Node& track = *_thumb->Parent();
    const float part = (track.WorldToLocal(event.Position).X - track.Area().X) / std::max(1.f, track.Size().X);
    SetValue(_min + part * (_max - _min));
}
