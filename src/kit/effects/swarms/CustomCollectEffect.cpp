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
}

CustomCollectEffect& CustomCollectEffect::Build(Node& parent)
{
    return parent.AddNode("CustomCollectEffect", Place::Center({})).Add<CustomCollectEffect>();
}

Sequence CustomCollectEffect::PlayCollectAnimation(
    Vec2 startPoint, Vec2 endPoint, int count, const Callback<>& onAppear, const Callback<>& onHit)
{
    constexpr float spawnInterval = 0.05f;
    constexpr float appearDuration = 0.15f;
    constexpr float jumpPower = 1;
    constexpr float jumpDuration = 0.6f;
    // In world units.
    constexpr FloatRange offsetX{-0.6f, 0.6f};
    constexpr FloatRange offsetY{-0.4f, 0.4f};
    Sequence sequence;
    for (int i = 0; i < count; ++i)
    {
        const Vec2 place = startPoint + Vec2{Pick(offsetX), Pick(offsetY)} * WorldUnit;
        auto& view = Pool().GetFromPool<CustomCollectView>(place, GetNode());
        view.Setup(_settings);
        view.GetNode().SetOpacity(0);
        const Callback<> giveBack = Pool().GiveBack(view);
        sequence.Append(Tween::Fade(view, 1, appearDuration))
            .AppendCallback(onAppear)
            .Append(FlyInArc(view, endPoint, jumpPower, jumpDuration).SetEase(Ease::InQuad))
            .AppendCallback(giveBack)
            .AppendCallback(onHit)
            .AppendInterval(spawnInterval)
            // When the flight is broken off.
            .OnKill(giveBack);
    }
    return sequence;
}
