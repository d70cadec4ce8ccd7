#pragma once

#include "base/events/Event.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "kit/widgets/Shapes.h"

// Lets the player choose a number between two limits.
class Slider : public TouchArea, public IPointerDown, public IDrag
{
public:
    // The thumb moves within its parent node.
    explicit Slider(Node& thumb) : TouchArea(FingerSize), _thumb(thumb) {}

    // Raised only if the value has changed.
    Event<float> OnValueChanged;

    void SetRange(float min, float max);
    float Value() const { return _value; }
    void SetValue(float value);
    void SetValueWithoutNotify(float value);

    void OnPointerDown(PointerEvent& event) override { OnDrag(event); }
    void OnDrag(PointerEvent& event) override;

private:
    Ref<Node> _thumb;
    float _min = 0;
    float _max = 1;
    float _value = 0;
};

// The place must be 72 high.
Slider& AddSlider(Node& parent, const Place& place);
