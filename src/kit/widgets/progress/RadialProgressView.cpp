#include "kit/widgets/progress/RadialProgressView.h"

#include "base/math/Arithmetic.h"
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

void RadialProgressView::SetPin(Node& pin)
{
    _pin = pin;
    _pinStart = pin.Position();
    Show(_value);
}

void RadialProgressView::SetReferencePoint(Node& point)
{
    _referencePoint = point;
    Show(_value);
}

void RadialProgressView::SetValueText(Label& text)
{
    _valueText = text;
    Show(_value);
}

void RadialProgressView::ChangeTextActive(bool isActive)
{
    if (_valueText)
        _valueText->GetNode().SetActive(isActive);
}

void RadialProgressView::UpdateViews(int infinityLevelId, bool round)
{
    _infinityLevelId = infinityLevelId;
    _isRounding = round;
    Show(_value);
}

void RadialProgressView::UpdateProgress(float value)
{
    Tweens::Kill(this);
    Show(value);
}

Tween RadialProgressView::SetProgressValue(float value, float secondsForAll, float maxSeconds)
{
    Tweens::Complete(this);
    return UpdateProgressAnimate(value, std::min(std::abs(value - _value) * secondsForAll, maxSeconds));
}

Tween RadialProgressView::UpdateProgressAnimate(float value, float seconds, const Callback<float>& updateAction)
{
    Tweens::Complete(this);
    const auto move = [updateAction](RadialProgressView& self, float reached)
    {
        self.ShowWithSound(reached);
        updateAction(reached);
    };
    return Tween::Value(this, &RadialProgressView::Value, value, seconds, move);
}

void RadialProgressView::ShowWithSound(float value)
{
    const bool isNewPercent = RoundToInt(value * 100) != RoundToInt(_value * 100);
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
    if (_pin)
        _pin->SetPosition(Transform::Of({}, -360 * value, {1, 1}) * _pinStart);
    if (_referencePoint)
        _referencePoint->SetRotation(-360 * value);
    if (_valueText)
        _valueText->SetText(ValueText());
}

std::string RadialProgressView::ValueText() const
{
    if (_infinityLevelId < 0)
        return std::to_string(_isRounding ? RoundToInt(_value * 100) : int(_value * 100)) + "%";
    const Phrase unit = "InfinityLevels.Progress.Postfix";
    return Format("{0:0.00} {1}", _value + float(_infinityLevelId), _texts ? unit.Translate(*_texts) : unit.Text());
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
