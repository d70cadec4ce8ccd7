#pragma once

#include "engine/controls/Toggle.h"
#include "engine/tweens/Tween.h"
#include "kit/widgets/Shapes.h"

// Slides the thumb of a switch to the side that shows its state.
class SwitchLook : public Component
{
public:
    explicit SwitchLook(Node& thumb) : _thumb(thumb) {}
    void OnCreate() override;

private:
    void OnValueChanged();
    float ThumbX() const;

    Ref<Node> _thumb;
    Tween _sliding;
};

// Adds a switch of 136 × 72. The size of the place is ignored.
Toggle& AddSwitch(Node& parent, Place place, bool isOn = false);
