#include "game/play/scenery/LevelScenery.h"

#include "engine/layout/SafeArea.h"
#include "engine/nodes/Scene.h"
#include "engine/tweens/Tween.h"
#include "game/levels/LevelEvents.h"
#include "game/play/GameLevelController.h"
#include "game/screens/scenery/SceneryPart.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float SceneryFadeSeconds = 0.3f;
constexpr float GroundBelow = 240;
constexpr float GroundOverlap = 16;

constexpr float SkyHeight = 196;
constexpr SceneryPart DayCloud{"scenes/cloud-1", {304, 13, 92, 50}, {0.5f, 0}, {0.5f, 0}, 0.85f};
constexpr SceneryPart DawnCloud{"scenes/cloud-1", {424, 29, 92, 50}, {0.5f, 0}, {0.5f, 0}, 0.85f};

constexpr SceneryPart Beach[] = {
    {"scenes/sun-glow", {590, -60, 380, 380}, {0.5f, 0}, {0.5f, 0}},
    {"scenes/cloud-2", {683, 30, 66, 28}, {0.5f, 0}, {0.5f, 0}, 0.7f},
    {"scenes/coast-left", {0, 124, 352, 72}, {0, 0}, {0, 0}},
    {"scenes/coast-right", {716, 112, 364, 84}, {1, 0}, {1, 0}},
    {"scenes/sea-shore", {0, 196, 1080, 948}, {0, 0}, {1, 1}},
    {"scenes/horizon", {0, 216, 1080, 100}, {0, 0}, {1, 0}},
    {"scenes/shallows", {0, 704, 1080, 400}, {0, 1}, {1, 1}},
    {"scenes/beach", {0, 1064, 1080, 856}, {0, 1}, {1, 1}},
    {"scenes/find-starfish", {54, 1824, 60, 60}, {0.5f, 1}, {0.5f, 1}, 1, false, -14},
    {"scenes/find-stones", {129, 1848, 70, 44}, {0.5f, 1}, {0.5f, 1}},
    {"scenes/find-shell", {961, 1827, 62, 62}, {0.5f, 1}, {0.5f, 1}, 1, false, 12},
    {"scenes/find-stones", {898, 1860, 52, 33}, {0.5f, 1}, {0.5f, 1}, 1, true},
};

constexpr SceneryPart Deep[] = {
    {"scenes/water-deep", {0, 0, 1080, 1920}, {0, 0}, {1, 1}},
    {"scenes/shafts", {0, 0, 1080, 1050}, {0, 0}, {1, 0}, 0.22f},
    {"scenes/reef-left", {0, 240, 90, 880}, {0, 1}, {0, 1}, 0.55f},
    {"scenes/reef-right", {990, 220, 90, 880}, {1, 1}, {1, 1}, 0.55f},
    {"scenes/kelp-deep", {-12, 894, 112, 240}, {0, 1}, {0, 1}},
    {"scenes/kelp-deep", {63, 974, 75, 160}, {0, 1}, {0, 1}},
    {"scenes/kelp-deep", {979, 872, 122, 262}, {1, 1}, {1, 1}},
    {"scenes/fan-coral", {933, 1032, 93, 96}, {1, 1}, {1, 1}},
    {"scenes/bed-deep", {0, 1070, 1080, 850}, {0, 1}, {1, 1}},
    {"scenes/fan-coral", {28, 1806, 97, 100}, {0.5f, 1}, {0.5f, 1}},
    {"scenes/tubes", {975, 1838, 58, 68}, {0.5f, 1}, {0.5f, 1}},
};
}

LevelScenery& LevelScenery::Build(Node& parent)
{
    return parent.AddNode("Scenery").Add<LevelScenery>();
}

void LevelScenery::Construct(LevelEvents* events)
{
    Show(GameType::Base);
    _area->OnChange.Add(this, [](LevelScenery& self) { self.Show(*std::exchange(self._type, std::nullopt)); });
    if (!events || !_levels)
        return;
    events->OnLevelStart.Add(this, &LevelScenery::OnLevelStart);
    _levels->OnGameOpening.Add(this, &LevelScenery::Show);
}

void LevelScenery::OnLevelStart()
{
    if (_type == _levels->GameType())
        return;
    // The last scenery fades away over the new one.
    Node& last = *std::exchange(_layers, nullptr);
    Show(_levels->GameType());
    last.MoveToFront();
    Tween::Fade(last, 0, SceneryFadeSeconds).OnComplete(&last, &Node::Destroy);
    // Create the new layers now, so that they are visible in this very frame.
    GetNode().GetScene().Create(GetNode());
}

void LevelScenery::Show(GameType type)
{
    if (std::exchange(_type, type) == type)
        return;
    if (_layers)
        _layers->Destroy();
    Node& node = GetNode().AddNode(type == GameType::Crossword ? "DeepWater" : "Beach");
    node.SetCachedAsPicture(true);
    _layers = node;
    // Fills the gap below the scenery when that moves up for a banner. It shows beside the banner, and in its place
    // while the screens change. It overlaps the scenery, or a black seam could show where the two meet inside a pixel.
    const Color ground = type == GameType::Crossword ? Colors::Deep : Lerp(Colors::Sand, Colors::SandDeep, 0.62f);
    AddColorRect(node, Place::BottomRow(GroundBelow + GroundOverlap, -GroundBelow), ground);
    if (type == GameType::Crossword)
        return AddSceneryParts(node, Deep);
    const bool isDawn = type == GameType::Ruvuvovod;
    // The sky also fills what a camera takes from the top. All else moves down with the header, or the horizon would
    // run through its texts.
    const float top = _area->SafeAreaHeight();
    AddImage(node, Place::TopRow(SkyHeight + top), isDawn ? "scenes/sky-dawn" : "scenes/sky-day");
    Node& view = node.AddNode("View", Place::Fill(0, top));
    AddSceneryPart(view, isDawn ? DawnCloud : DayCloud);
    AddSceneryParts(view, Beach);
    // The bright edge of the sea.
    AddColorRect(view, Place::OnScreen({0, 194, 1080, 10}, {0, 0}, {1, 0}), Colors::White.WithAlpha(0.3f));
}
