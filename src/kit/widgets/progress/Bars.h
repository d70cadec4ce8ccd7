#pragma once

#include "engine/tweens/Tween.h"
#include "kit/widgets/Shapes.h"

// Kelp for levels, Sun for stars and chests, Violet for events.
enum class BarKind
{
    Kelp,
    Sun,
    Violet,
};

class ProgressBar : public Component
{
public:
    explicit ProgressBar(Image& fill) : _fill(fill) {}

    // 0 to 1.
    float Value() const { return _fill->Fill(); }
    void SetValue(float value) { _fill->SetFill(value); }
    Tween AnimateTo(float value, float seconds);
    void SetKind(BarKind kind);
    // Uses plain colours instead of the pictures.
    void SetColors(Color background, Color progress);

private:
    Ref<Image> _fill;
};

enum class BarBackground
{
    Light,
    DeepWater,
};

// The place must be 28 to 48 high.
ProgressBar& AddProgressBar(
    Node& parent, const Place& place, BarKind kind, BarBackground background = BarBackground::Light);
