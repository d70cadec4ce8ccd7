#include "game/hints/effects/HintEffectViews.h"

#include "engine/drawing/shapes/TrailView.h"
#include "game/play/board/WordCharacterConfig.h"
#include "kit/look/Colors.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float MissileJumpPower = 2;
constexpr int MissileJumpCount = 1;
constexpr float ShineSeconds = 1;

template <class T>
T& BuildHintView(Node& parent)
{
    Node& root = parent.AddNode(std::string(TypeName<T>()), Place::Center(HintEffectView::StandardSize));
    root.SetTouchable(false);
    return root.Add<T>();
}

ParticleView& AddHintSparks(Node& parent, const ParticleStyle& style)
{
    auto& sparks = parent.AddNode("Sparks").Add<ParticleView>(style);
    sparks.SetColor(Colors::Glow);
    return sparks;
}
}

void HintEffectView::FitSize(Vec2 size)
{
    GetNode().SetScale(StandardScale * std::min(size.X / StandardSize.X, size.Y / StandardSize.Y));
}

HintUseMissileView& HintUseMissileView::Build(Node& parent)
{
    auto& view = BuildHintView<HintUseMissileView>(parent);
    Node& root = view.GetNode();
    view._trail = root.AddNode("Trail").Add<TrailView>(44.f, Colors::Glow.WithAlpha(0.8f), 0.18f);
    view._sparks = AddHintSparks(
        root, {.Rate = 40, .StartDistance = 30, .Life{0.2f, 0.4f}, .Speed{80, 200}, .Size{24, 44}, .Spin{-180, 180}});
    AddImage(root, Place::Center({190, 190}), "glyphs/glow", Colors::Glow);
    view._picture = AddImage(root, Place::Center({110, 110}), "");
    return view;
}

void HintUseMissileView::SetPicture(std::string picture)
{
    _picture->SetPicture(std::move(picture));
}

Sequence HintUseMissileView::PlayAnimation(Vec2 startPosition, Vec2 targetPosition)
{
    const float seconds = WordCharacterConfig::GetDelay(HintAnimationType::Missile);
    // Fly above the whole control panel, whichever button the hint comes from.
    GetNode().SetLayer(Layer::Foreground);
    GetNode().SetWorldPosition(startPosition);
    SetEmitting(true);
    Sequence flight;
    flight.Append(Tween::Jump(this, targetPosition, MissileJumpPower, MissileJumpCount, seconds).SetEase(Ease::InQuad))
        .AppendCallback(this, [](HintUseMissileView& self) { self.SetEmitting(false); });
    return flight.SetTag(this);
}

void HintUseMissileView::OnReset()
{
    HintEffectView::OnReset();
    SetEmitting(false);
    GetNode().ClearLayer();
}

void HintUseMissileView::SetEmitting(bool isEmitting)
{
    _trail->Clear();
    _trail->SetEmitting(isEmitting);
    _sparks->Clear();
    if (isEmitting)
        _sparks->Play();
    else
        _sparks->Stop();
}

HintUseBubbleView& HintUseBubbleView::Build(Node& parent)
{
    auto& view = BuildHintView<HintUseBubbleView>(parent);
    AddImage(view.GetNode(), Place::Center({110, 110}), "map/bubble");
    return view;
}

Sequence HintUseBubbleView::PlayAnimation()
{
    const Vec2 fitted = GetNode().Scale();
    GetNode().SetScale(0);
    Sequence growing;
    growing.Append(
        Tween::Scale(this, fitted, WordCharacterConfig::GetDelay(HintAnimationType::Bubble)).SetEase(Ease::OutBack));
    return growing.SetTag(this);
}

HintCompleteStarView& HintCompleteStarView::Build(Node& parent)
{
    auto& view = BuildHintView<HintCompleteStarView>(parent);
    view._sparks = AddHintSparks(
        view.GetNode(),
        {.Burst = 8, .Duration = 0.05f, .StartDistance = 44, .Life{0.4f, 0.7f}, .Speed{70, 150}, .Size{22, 38}});
    // At the corner: the letter is what the player wants to see.
    view._star = AddImage(view.GetNode(), Place::Center({64, 64}, {-40, 42}), "glyphs/spark").GetNode();
    return view;
}

Sequence HintCompleteStarView::PlayAnimation()
{
    _sparks->Clear();
    _sparks->Play();
    _star->SetScale(0);
    _star->SetRotation(0);
    Sequence twinkle;
    twinkle.Append(Tween::Scale(*_star, 1, ShineSeconds * 0.3f).SetEase(Ease::OutBack))
        .Append(Tween::Scale(*_star, 0, ShineSeconds * 0.7f).SetEase(Ease::InQuad))
        .Insert(0, Tween::Rotate(*_star, -90, ShineSeconds));
    return twinkle.SetTag(this);
}

HintCompleteLightView& HintCompleteLightView::Build(Node& parent)
{
    auto& view = BuildHintView<HintCompleteLightView>(parent);
    view._light = AddImage(view.GetNode(), Place::Center({260, 260}), "glyphs/glow", Colors::Glow).GetNode();
    return view;
}

Sequence HintCompleteLightView::PlayAnimation()
{
    _light->SetOpacity(1);
    Sequence shine;
    shine.Append(Tween::Fade(*_light, 0, ShineSeconds).SetEase(Ease::InQuad));
    return shine.SetTag(this);
}
