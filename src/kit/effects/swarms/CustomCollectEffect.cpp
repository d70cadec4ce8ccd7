#include "kit/effects/swarms/CustomCollectEffect.h"

#include "kit/effects/flying/FlyInArc.h"
#include "kit/widgets/Shapes.h"

CustomCollectView& CustomCollectView::Build(Node& parent)
{
    Node& node = parent.AddNode("CustomCollectView", Place::Center({100, 100}));
    auto& view = node.Add<CustomCollectView>();
    view._background = AddImage(node, Place::Center({100, 100}), "");
    view._icon = AddImage(node, Place::Center({100, 100}), "");
    view._text = AddLabel(node, Place::Center({200, 60}), Style::Counter, "", Colors::White);
    view._background->SetKeepsProportions(true);
    view._icon->SetKeepsProportions(true);
    return view;
}

void CustomCollectView::Setup(const CustomCollectViewSettings& settings)
{
    GetNode().SetScale(settings.Scale);
    _background->GetNode().SetSize(settings.BackgroundSize);
    _background->SetPicture(settings.Background);
    _icon->GetNode().SetSize(settings.IconSize);
    _icon->SetPicture(settings.Icon);
    _text->SetText(settings.Message);

    const bool isBelow = settings.IsMessageBelow;
    _text->GetNode().SetPlace(
        isBelow ? Place::Center({232, 76}, {0, -settings.IconSize.Y / 2 - 38}) : Place::Center({200, 60}));
    _text->SetStyle(isBelow ? Style::Chip : Style::Counter);
    _text->SetColor(isBelow ? Colors::Ink : Colors::White);
}

Tween CustomCollectView::PlayAppearAnimation(float duration, Ease ease)
{
    GetNode().SetOpacity(0);
    return Tween::Fade(this, 1, duration).SetEase(ease);
}

Tween CustomCollectView::PlayJumpAnimation(Vec2 endPoint, float power, float duration, Ease ease)
{
    return FlyInArc(*this, endPoint, power, duration).SetEase(ease);
}

CustomCollectEffect& CustomCollectEffect::Build(Node& parent)
{
    return parent.AddNode("CustomCollectEffect", Place::Center({})).Add<CustomCollectEffect>();
}

std::vector<Vec2> CustomCollectEffect::GenerateSpawnPoints(Vec2 startPoint, int count) const
{
    const Vec2 offset = _config.SpawnOffset;
    std::vector<Vec2> points;
    for (int i = 0; i < count; ++i)
        points.push_back(startPoint + Vec2{Pick({-offset.X, offset.X}), Pick({-offset.Y, offset.Y})} * WorldUnit);
    return points;
}

Sequence CustomCollectEffect::PlayCollectAnimation(
    Vec2 startPoint, Vec2 endPoint, int count, const Callback<>& onAppear, const Callback<>& onHit)
{
    Sequence sequence;
    for (const Vec2 place : GenerateSpawnPoints(startPoint, count))
    {
        auto& view = Pool().GetFromPool<CustomCollectView>(place, GetNode());
        view.Setup(_settings);
        const Callback<> returnToPool = Pool().MakeReturnCallback(view);
        sequence.Append(view.PlayAppearAnimation(_config.AppearDuration, _config.AppearEase))
            .AppendCallback(onAppear)
            .Append(view.PlayJumpAnimation(endPoint, _config.JumpPower, _config.JumpDuration, _config.JumpEase))
            .AppendCallback(returnToPool)
            .AppendCallback(onHit)
            .AppendInterval(_config.SpawnInterval)
            // Needed if the flight is cut short.
            .OnKill(returnToPool);
    }
    return sequence;
}
