#include "game/events/contest/PlaceArrowAnimator.h"

#include "engine/tweens/Tweens.h"

PlaceArrowAnimator& PlaceArrowAnimator::Build(Node& parent, const Place& place)
{
    auto& animator = parent.AddNode("PlaceArrow", place).Add<PlaceArrowAnimator>();
    animator._arrowImage = AddImage(animator.GetNode(), Place::Center(place.SizeDelta), "");
    animator._arrowImage->GetNode().SetActive(false);
    return animator;
}

Sequence PlaceArrowAnimator::Animate(bool isUp)
{
    constexpr float seconds = 0.75f;
    const float endY = isUp ? 20 : -20;
    Tweens::Complete(this);

    Node& arrow = _arrowImage->GetNode();
    _arrowImage->SetPicture(isUp ? "glyphs/arrow-up" : "glyphs/arrow-down");
    _arrowImage->SetColor(isUp ? Colors::KelpDeep : Colors::Berry);
    arrow.SetPosition({0, -endY});
    arrow.SetActive(true);
    ShowAt(0);
    return Sequence()
        .Append(Tween::MoveY(arrow, endY, seconds))
        .Join(Tween::Value(this, 0.f, 1.f, seconds, &PlaceArrowAnimator::ShowAt).SetEase(Ease::Linear))
        .AppendCallback(&arrow, [](Node& shown) { shown.SetActive(false); })
        .SetTag(this);
}

// Fades the arrow in quickly, holds it and fades it out, as time runs from 0 to 1.
void PlaceArrowAnimator::ShowAt(float time)
{
    _arrowImage->GetNode().SetOpacity(std::min({time * 6, 1.f, (1 - time) * 4}));
}

void PlaceArrowAnimator::OnDisable()
{
    Tweens::Complete(this);
}
