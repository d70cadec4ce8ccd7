#pragma once

#include "engine/controls/Toggle.h"
#include "engine/tweens/Tween.h"
#include "kit/widgets/Shapes.h"

// The thumb of a switch slides to the side that tells its state.
class SwitchLook : public Component
{
public:
    explicit SwitchLook(Node& thumb) : _thumb(thumb) {}
    void OnCreate() override;

private:
    void OnValueChanged();
    float ThumbPlace() const;

    Ref<Node> _thumb;
    Tween _sliding;
};

// On or off, 136 × 72. The place needs no size.
Toggle& AddSwitch(Node& parent, Place place, bool isOn = false);
