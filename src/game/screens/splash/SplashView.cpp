#include "game/screens/splash/SplashView.h"

#include "engine/drawing/LastingScenery.h"
#include "engine/input/InputController.h"
#include "engine/tweens/Tween.h"
#include "game/screens/scenery/SceneryPart.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float SplashFadeSeconds = 0.3f;

// The horizon stays at a third of the height.
constexpr float SplashHorizon = 1.f / 3;

constexpr SceneryPart SplashScenery[] = {
    {"scenes/sky-day", {0, 0, 1080, 680}, {0, 0}, {1, SplashHorizon}},
    {"scenes/sun-glow", {500, 0, 600, 600}, {0.75f, SplashHorizon}, {0.75f, SplashHorizon}},
    {"scenes/sun", {734, 234, 132, 132}, {0.75f, SplashHorizon}, {0.75f, SplashHorizon}},
    {"scenes/cloud-1", {139, 146.7f, 182, 98.6f}, {0.2f, SplashHorizon / 2}, {0.2f, SplashHorizon / 2}},
    {"scenes/cloud-2", {548, 124.3f, 104, 43.3f}, {0.55f, SplashHorizon / 2}, {0.55f, SplashHorizon / 2}, 0.75f},
    {"scenes/coast-left", {0, 500, 420, 140}, {0, SplashHorizon}, {0, SplashHorizon}},
    {"scenes/coast-right", {690, 480, 390, 160}, {1, SplashHorizon}, {1, SplashHorizon}},
    {"scenes/gull", {305, 317.5f, 50, 25}, {0.3f, SplashHorizon}, {0.3f, SplashHorizon}},
    {"scenes/gull", {373, 287.5f, 34, 17}, {0.3f, SplashHorizon}, {0.3f, SplashHorizon}},
    {"scenes/sailboat", {855.1f, 511, 113.9f, 126}, {0.9f, SplashHorizon}, {0.9f, SplashHorizon}},
    {"scenes/island", {172, 215.3f, 676, 469.4f}, {0.5f, SplashHorizon}, {0.5f, SplashHorizon}},
    {"scenes/sea-open", {0, 620, 1080, 1300}, {0, SplashHorizon}, {1, 1}},
    {"scenes/seamount", {-10, 646, 1100, 1080}, {0.5f, SplashHorizon}, {0.5f, 1}},
    {"scenes/shafts", {0, 654, 1080, 1000}, {0, SplashHorizon}, {1, 1}, 0.8f},
    {"scenes/bed-back", {0, 1670, 1080, 250}, {0, 1}, {1, 1}},
    {"scenes/rock-deep", {819, 1648, 330, 176}, {1, 1}, {1, 1}},
    {"scenes/rock-deep", {-97.8f, 1666, 307.5f, 164}, {0, 1}, {0, 1}, 1, true},
    {"scenes/kelp-deep", {31.7f, 1444, 144.7f, 310}, {0, 1}, {0, 1}},
    {"scenes/kelp-deep", {123.2f, 1570, 89.6f, 192}, {0, 1}, {0, 1}},
    {"scenes/kelp-deep", {879.6f, 1474, 128.8f, 276}, {1, 1}, {1, 1}},
    {"scenes/fan-coral", {941.1f, 1618, 137.8f, 142}, {1, 1}, {1, 1}},
    {"scenes/fan-violet", {12.8f, 1654, 118.4f, 122}, {0, 1}, {0, 1}},
    {"scenes/bed-front", {0, 1740, 1080, 180}, {0, 1}, {1, 1}},
    {"creatures/fish-clown", {131, 1185, 110, 110}, {0.15f, 0.65f}, {0.15f, 0.65f}, 1, true},
    {"creatures/fish-sun", {269, 1279, 62, 62}, {0.25f, 0.65f}, {0.25f, 0.65f}, 1, true},
    {"creatures/fish-violet", {833, 1141, 78, 78}, {0.8f, 0.6f}, {0.8f, 0.6f}},
    {"creatures/fish-lagoon", {923, 1229, 54, 54}, {0.9f, 0.6f}, {0.9f, 0.6f}},
    {"map/propeller-1", {632.5f, 1397.6f, 38.1f, 76.2f}, {0.7f, 0.75f}, {0.7f, 0.75f}},
    {"map/submarine", {628, 1326.7f, 224, 186.7f}, {0.7f, 0.75f}, {0.7f, 0.75f}},
    {"map/bubble-small", {600.7f, 1374.7f, 30.6f, 30.6f}, {0.7f, 0.75f}, {0.7f, 0.75f}},
    {"map/bubble-small", {575.4f, 1343.4f, 21.2f, 21.2f}, {0.7f, 0.75f}, {0.7f, 0.75f}},
    {"map/bubble-small", {597, 1313, 14.1f, 14.1f}, {0.7f, 0.75f}, {0.7f, 0.75f}},
    {"map/bubble-small", {128.2f, 1108.2f, 23.5f, 23.5f}, {0.15f, 0.65f}, {0.15f, 0.65f}},
    {"map/bubble-small", {152.9f, 1083, 14.1f, 14.1f}, {0.15f, 0.65f}, {0.15f, 0.65f}},
    {"map/bubble-small", {935.9f, 1075.9f, 28.2f, 28.2f}, {0.9f, 0.6f}, {0.9f, 0.6f}},
    {"map/bubble-small", {957.8f, 1047.8f, 16.4f, 16.4f}, {0.9f, 0.6f}, {0.9f, 0.6f}},
    {"map/bubble-small", {420.6f, 1490.6f, 18.8f, 18.8f}, {0.4f, 0.8f}, {0.4f, 0.8f}},
};

// A pebble with a letter of the game's name. Turn is in degrees, clockwise.
struct Pebble
{
    const char* Letter;
    Vec2 Middle;
    float Radius;
    float Turn;
    Color Tint;
};

constexpr Pebble Name[] = {
    {"T", {96, 906}, 55.5f, -7, Colors::Ink},        {"E", {207, 885.9f}, 55.5f, -8.75f, Colors::Ink},
    {"S", {318, 871.5f}, 55.5f, -2.5f, Colors::Ink}, {"S", {429, 862.9f}, 55.5f, -4.25f, Colors::Ink},
    {"A", {540, 860}, 55.5f, 2, Colors::Ink},        {"R", {651, 862.9f}, 55.5f, 0.25f, Colors::Ink},
    {"I", {762, 871.5f}, 55.5f, 6.5f, Colors::Ink},  {"N", {873, 885.9f}, 55.5f, 4.75f, Colors::Ink},
    {"E", {984, 906}, 55.5f, 11, Colors::Ink},       {"C", {258, 1034}, 92, -5, Colors::Ocean},
    {"O", {446, 1044}, 92, 4, Colors::LogoRed},      {"V", {634, 1032}, 92, -3, Colors::KelpDeep},
    {"E", {822, 1042}, 92, 5, Colors::Violet},
};

void AddPebble(Node& parent, const Pebble& pebble)
{
    const float side = 2 * pebble.Radius;
    const Rect box{pebble.Middle.X - pebble.Radius, pebble.Middle.Y - pebble.Radius, side, side};
    Node& node = parent.AddNode(pebble.Letter, Place::OnScreen(box, {0.5f, 0.5f}, {0.5f, 0.5f}));
    node.SetRotation(-pebble.Turn);
    node.Add<Image>("panels/pebble-idle");
    node.AddNode("Letter", Place::Center({side, side}, {0, -1}))
        .Add<Label>(pebble.Letter, Style::LogoLetter(pebble.Radius), pebble.Tint);
}
}

SplashView& SplashView::Build(Node& parent)
{
    Node& root = parent.AddNode("Splash");
    auto& view = root.Add<SplashView>();
    Node& scenery = root.AddNode("Scenery");
    scenery.SetCachedAsPicture(true);
    scenery.SetMask(true);
    scenery.Add<LastingScenery>();
    AddSceneryParts(scenery, SplashScenery);
    for (const Pebble& pebble : Name)
        AddPebble(scenery, pebble);

    AddLabel(scenery, Place::Bottom({900, 60}, 282), Style::SplashText, "Loading.Title", Colors::White);
    scenery.AddNode("Track", Place::Bottom({680, 48}, 220)).Add<Image>("panels/track-deep").SetCornerScale(1.2f);
    // ShowPack adds the icon later, because it is chosen at random.
    view._pack = root.AddNode("Pack", Place::Bottom({84, 84}, 354)).Add<Image>("map/pack");
    view._bar = root.AddNode("Bar", Place::Bottom({670, 38}, 225)).Add<Image>("panels/fill-sun");
    view._bar->SetCornerScale(1.2f);
    view._percent = root.AddNode("Percent", Place::Bottom({300, 60}, 138))
                        .Add<Label>("", TextStyle{FontWeight::Black, Style::Body.Size}, Colors::White);
    return view;
}

void SplashView::ShowProgress(float progress, std::string text)
{
    _bar->SetFill(progress);
    _percent->SetText(std::move(text));
}

void SplashView::ShowPack(const std::string& icon)
{
    AddImage(_pack->GetNode(), Place::Center({60, 60}), icon);
}

// Part by part: fading as a whole would need a second picture as large as the screen.
void SplashView::FadeAway(InputController& input)
{
    // Tapping "Play" through the splash screen would skip what is about to open in the cove.
    input.Lock(*this);
    const auto fade = [](SplashView& self, float opacity)
    {
        for (const auto& part : self.GetNode().Children())
            part->SetOpacity(opacity);
    };
    Tween::Value(this, 1.f, 0.f, SplashFadeSeconds, fade)
        .OnComplete(this, [](SplashView& self) { self.GetNode().Destroy(); });
}
