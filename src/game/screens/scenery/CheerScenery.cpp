#include "game/screens/scenery/CheerScenery.h"

#include "game/screens/scenery/FinalScreenLayout.h"
#include "game/screens/scenery/SceneryPart.h"
#include "kit/widgets/Shapes.h"

namespace
{
using namespace FinalScreenLayout;

constexpr SceneryPart CheerSea[] = {
    {"scenes/sea-cheer", {0, 1370, 1080, 430}, {0, SeaAnchorY}, {1, 1}},
    {"scenes/sand-strip", {0, 1740, 1080, 180}, {0, 1}, {1, 1}},
    {.Picture = "scenes/find-starfish", .Box = {54, 1812, 60, 60}, .From = {0, 1}, .To = {0, 1}, .Turn = -14},
    {.Picture = "scenes/find-shell", .Box = {961, 1817, 62, 62}, .From = {1, 1}, .To = {1, 1}, .Turn = 12},
};

// Light on the water.
constexpr Rect Streaks[] = {
    {40, 1432, 130, 8}, {880, 1444, 150, 8}, {24, 1520, 90, 8},
    {950, 1560, 90, 8}, {120, 1700, 110, 8}, {840, 1692, 140, 8},
};

constexpr float OtterScale = 1.7f;
// The height of the otter under water, and while it looks out.
constexpr float OtterHidden = -150;
constexpr float OtterShown = 40;
}

CheerScenery& CheerScenery::Build(Node& parent, float sunY, float sunAnchorY)
{
    Node& root = parent.AddNode("Scenery");
    auto& scenery = root.Add<CheerScenery>();
    Node& sky = root.AddNode("Sky");
    sky.SetCachedAsPicture(true);
    // The rays reach far over the screen.
    sky.SetMask(true);
    const Vec2 sun{0.5f, sunAnchorY};
    AddSceneryPart(sky, {"scenes/sky-cheer", {0, 0, 1080, 1440}, {0, 0}, {1, 1}});
    AddSceneryPart(sky, {"scenes/rays", {-910, sunY - 1450, 2900, 2900}, sun, sun});
    AddSceneryPart(sky, {"scenes/sun-glow", {20, sunY - 520, 1040, 1040}, sun, sun});
    scenery._sky = sky;

    scenery._otter =
        AddImage(
            root, {{0.5f, 1 - SeaAnchorY}, {0.5f, 1 - SeaAnchorY}, {0.5f, 0}, {}, {176, 104}}, "creatures/otter-peek")
            .GetNode();
    scenery._otter->SetScale(OtterScale);

    Node& sea = root.AddNode("Sea");
    sea.SetCachedAsPicture(true);
    AddSceneryParts(sea, CheerSea);
    scenery._sea = sea;
    for (const Rect& streak : Streaks)
    {
        const float side = streak.X < 540 ? 0 : 1;
        AddColorRect(
            sea, Place::OnScreen(streak, {side, ButtonAnchorY}, {side, ButtonAnchorY}), Colors::White.WithAlpha(0.35f));
    }
    return scenery;
}

void CheerScenery::Setup(bool hasOtter)
{
    for (const auto& layer : {_sky, _otter, _sea})
        layer->SetOpacity(0);
    _otter->SetActive(hasOtter);
    _otter->SetPosition({0, OtterHidden});
}

// Fades each layer separately, because the cached picture of a layer can then be reused.
Sequence CheerScenery::GetFadeAnimation(float opacity, float seconds)
{
    Sequence sequence;
    for (const auto& layer : {_sky, _sea})
        sequence.Join(Tween::Fade(layer, opacity, seconds));
    return sequence;
}

// The otter is transparent under water, or it would show through while the sea fades.
Sequence CheerScenery::GetOtterAnimation(bool isShown)
{
    const auto setOpacity = [isShown](Node& otter) { otter.SetOpacity(isShown); };
    Sequence sequence;
    if (isShown)
        sequence.AppendCallback(_otter.Get(), setOpacity)
            .Append(Tween::MoveY(_otter, OtterShown, 0.4f).SetEase(Ease::OutBack));
    else
        sequence.Append(Tween::MoveY(_otter, OtterHidden, 0.2f).SetEase(Ease::InQuad))
            .AppendCallback(_otter.Get(), setOpacity);
    return sequence;
}
