#include "game/play/scenery/LevelScenery.h"

#include "engine/nodes/Scene.h"
#include "game/play/GameLevelController.h"
#include "game/play/LevelEvents.h"
#include "game/widgets/Shapes.h"

namespace
{
// Which parts of the screen a picture keeps to: its corners, edges or middle, counted from the upper left.
struct Hold
{
    Vec2 From;
    Vec2 To;
};
constexpr Hold Screen{{0, 0}, {1, 1}};
constexpr Hold TopEdge{{0, 0}, {1, 0}};
constexpr Hold TopMiddle{{0.5f, 0}, {0.5f, 0}};
constexpr Hold TopLeft{{0, 0}, {0, 0}};
constexpr Hold TopRight{{1, 0}, {1, 0}};
constexpr Hold BottomEdge{{0, 1}, {1, 1}};
constexpr Hold BottomMiddle{{0.5f, 1}, {0.5f, 1}};
constexpr Hold BottomLeft{{0, 1}, {0, 1}};
constexpr Hold BottomRight{{1, 1}, {1, 1}};

struct SceneryLayer
{
    // Without one it is plain white.
    const char* Picture;
    // On a screen of 1080 × 1920, y down.
    Rect Box;
    Hold Held;
    float Alpha = 1;
    // Clockwise.
    float Turn = 0;
    bool IsFlipped = false;
};

constexpr SceneryLayer DaySky{"scenes/sky-day", {0, 0, 1080, 196}, TopEdge};
constexpr SceneryLayer DawnSky{"scenes/sky-dawn", {0, 0, 1080, 196}, TopEdge};
constexpr SceneryLayer DayCloud{"scenes/cloud-1", {304, 13, 92, 50}, TopMiddle, 0.85f};
constexpr SceneryLayer DawnCloud{"scenes/cloud-1", {424, 29, 92, 50}, TopMiddle, 0.85f};

constexpr SceneryLayer Beach[] = {
    {"scenes/sun-glow", {590, -60, 380, 380}, TopMiddle},
    {"scenes/cloud-2", {683, 30, 66, 28}, TopMiddle, 0.7f},
    {"scenes/coast-left", {0, 124, 352, 72}, TopLeft},
    {"scenes/coast-right", {716, 112, 364, 84}, TopRight},
    {"scenes/sea-shore", {0, 196, 1080, 948}, Screen},
    // The bright edge of the sea.
    {"", {0, 194, 1080, 10}, TopEdge, 0.3f},
    {"scenes/horizon", {0, 216, 1080, 100}, TopEdge},
    {"scenes/shallows", {0, 704, 1080, 400}, BottomEdge},
    {"scenes/beach", {0, 1064, 1080, 856}, BottomEdge},
    {"scenes/find-starfish", {54, 1824, 60, 60}, BottomMiddle, 1, -14},
    {"scenes/find-stones", {129, 1848, 70, 44}, BottomMiddle},
    {"scenes/find-shell", {961, 1827, 62, 62}, BottomMiddle, 1, 12},
    {"scenes/find-stones", {898, 1860, 52, 33}, BottomMiddle, 1, 0, true},
};

constexpr SceneryLayer Deep[] = {
    {"scenes/water-deep", {0, 0, 1080, 1920}, Screen},
    {"scenes/shafts", {0, 0, 1080, 1050}, TopEdge, 0.22f},
    {"scenes/reef-left", {0, 240, 90, 880}, BottomLeft, 0.55f},
    {"scenes/reef-right", {990, 220, 90, 880}, BottomRight, 0.55f},
    {"scenes/kelp-deep", {-12, 894, 112, 240}, BottomLeft},
    {"scenes/kelp-deep", {63, 974, 75, 160}, BottomLeft},
    {"scenes/kelp-deep", {979, 872, 122, 262}, BottomRight},
    {"scenes/fan-coral", {933, 1032, 93, 96}, BottomRight},
    {"scenes/bed-deep", {0, 1070, 1080, 850}, BottomEdge},
    {"scenes/fan-coral", {28, 1786, 97, 100}, BottomMiddle},
    {"scenes/tubes", {975, 1838, 58, 68}, BottomMiddle},
};

void AddLayer(Node& scenery, const SceneryLayer& layer)
{
    const Place place = Place::OnScreen(layer.Box, layer.Held.From, layer.Held.To);
    const Color tint = Colors::White.WithAlpha(layer.Alpha);
    if (!*layer.Picture)
    {
        AddColor(scenery, place, tint);
        return;
    }
    Node& node = AddImage(scenery, place, layer.Picture, tint).GetNode();
    node.SetRotation(-layer.Turn);
    if (layer.IsFlipped)
        node.SetScale({-1, 1});
}
}

LevelScenery& LevelScenery::Build(Node& parent)
{
    Node& node = parent.AddNode("Scenery");
    node.SetStill(true);
    auto& scenery = node.Add<LevelScenery>();
    scenery.Show(GameType::Base);
    return scenery;
}

void LevelScenery::Construct(LevelEvents* events, GameLevelController* levels)
{
    _levels = levels;
    if (events && levels)
        events->OnLevelStart.Add(this, &LevelScenery::OnLevelStart);
}

void LevelScenery::OnLevelStart()
{
    Show(_levels->GameType());
    // New layers are seen in this frame already.
    GetNode().GetScene().Create(GetNode());
}

void LevelScenery::Show(GameType type)
{
    if (std::exchange(_type, type) == type)
        return;
    Node& node = GetNode();
    node.DestroyChildren();
    if (type == GameType::Crossword)
    {
        for (const SceneryLayer& layer : Deep)
            AddLayer(node, layer);
        return;
    }
    const bool isDawn = type == GameType::Ruvuvovod;
    AddLayer(node, isDawn ? DawnSky : DaySky);
    AddLayer(node, isDawn ? DawnCloud : DayCloud);
    for (const SceneryLayer& layer : Beach)
        AddLayer(node, layer);
}
