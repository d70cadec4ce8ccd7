#include "kit/widgets/progress/RadialProgressView.h"

#include "engine/tweens/Tweens.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace
{
constexpr std::array Panels{"panels/ring-small", "panels/ring-small-deep", "panels/ring-medal"};
}

void RadialProgressView::SetLook(RingKind kind, Color color)
{
    Find<Image>()->SetPicture(Panels.at(size_t(kind)));
    _arc->SetColor(color);
}

void RadialProgressView::SetValue(float value)
{
    Tweens::Kill(this);
    Show(value);
}

Tween RadialProgressView::MoveTo(float value, float secondsForAll, float maxSeconds)
{
    Tweens::Complete(this);
    return MoveTo(value, std::min(std::abs(value - _value) * secondsForAll, maxSeconds));
}

Tween RadialProgressView::MoveTo(float value, float seconds)
{
    Tweens::Complete(this);
    return Tween::Value(this, &RadialProgressView::Value, value, seconds, &RadialProgressView::Move);
}

void RadialProgressView::Move(float value)
{
    const bool isNewPercent = std::lround(value * 100) != std::lround(_value * 100);
    Show(value);
    if (IsPlaySound && isNewPercent && _sounds)
        _sounds->PlaySound(AudioName::ProgressCounter);
}

void RadialProgressView::Show(float value)
{
    _value = value;
    if (value > 0)
        _arc->SetFill(value);
    else
        _arc->SetSegments({});
}

RadialProgressView& AddRing(Node& parent, const Place& place, RingKind kind, Color color)
{
    const float size = place.SizeDelta.X;
    const bool isMedal = kind == RingKind::Medal;
    const float radius = isMedal ? size * 133 / 312 : size * 37 / 88;
    const float width = isMedal ? size * 28 / 312 : size * 9 / 88;
    Node& node = AddImage(parent, place, Panels.at(size_t(kind))).GetNode();
    node.SetName("Ring");
    auto& ring = node.Add<RadialProgressView>(node.AddNode("Progress").Add<ArcView>(radius, width, color));
    ring.IsPlaySound = isMedal;
    return ring;
}
