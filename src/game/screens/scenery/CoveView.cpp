#include "game/screens/scenery/CoveView.h"

#include "game/screens/scenery/AmbientMotion.h"
#include "game/screens/scenery/ParallaxScenery.h"
#include "game/screens/scenery/SceneryPart.h"
#include "kit/widgets/Shapes.h"

#include <algorithm>

namespace
{
// The part of a taller screen's additional height that goes above the horizon.
constexpr float Horizon = 0.55f;
constexpr Vec2 Middle{0.5f, Horizon};

constexpr SceneryPart Sky[] = {
    {"scenes/sky-day", {0, 0, 1080, 704}, {0, 0}, {1, Horizon}},
    {"scenes/rays", {-208, -480, 1900, 1900}, {0.69f, 0.42f}, {0.69f, 0.42f}},
    {"scenes/sun-glow", {412, 140, 660, 660}, {0.69f, 0.42f}, {0.69f, 0.42f}},
    {"scenes/sun", {668, 396, 148, 148}, {0.69f, 0.42f}, {0.69f, 0.42f}},
};

constexpr SceneryPart Coasts[] = {
    {"scenes/coast-left", {0, 570, 420, 130}, {0, Horizon}, {0, Horizon}},
    {"scenes/coast-right", {690, 550, 390, 150}, {1, Horizon}, {1, Horizon}},
    {"scenes/gull", {276, 474, 48, 24}, {0.3f, Horizon}, {0.3f, Horizon}},
    {"scenes/gull", {334, 448, 32, 16}, {0.3f, Horizon}, {0.3f, Horizon}},
    {"scenes/gull", {622, 291, 36, 18}, {0.6f, Horizon}, {0.6f, Horizon}},
};

constexpr SceneryPart Clouds[] = {
    {"scenes/cloud-1", {230, 263.8f, 200, 108.3f}, {0.3f, Horizon / 2}, {0.3f, Horizon / 2}},
    {"scenes/cloud-2", {726, 231.2f, 148, 61.7f}, {0.75f, Horizon / 2}, {0.75f, Horizon / 2}, 0.85f},
    {"scenes/cloud-1", {422, 174, 96, 52}, {0.45f, Horizon / 2}, {0.45f, Horizon / 2}, 0.7f},
};

constexpr SceneryPart Sea{"scenes/sea-bay", {0, 700, 1080, 700}, {0, Horizon}, {1, 1}};

constexpr SceneryPart DeepSea{"scenes/sea-bay", {0, 1400, 1080, 520}, {0, 1}, {1, 1}};

constexpr SceneryPart Lights[] = {
    {"scenes/streaks", {0, 720, 1080, 400}, {0, 0.7f}, {1, 0.7f}},
    {"scenes/glitter", {542, 700, 400, 300}, {0.69f, Horizon}, {0.69f, Horizon}},
};

constexpr SceneryPart Sailboat{"scenes/sailboat", {756.4f, 690.5f, 111.1f, 123}, {0.8f, Horizon}, {0.8f, Horizon}};
constexpr SceneryPart Island{"scenes/island", {178, 474, 720, 500}, Middle, Middle};

constexpr SceneryPart Hill[] = {
    {"scenes/hill", {-280, 1126, 1640, 794}, {0.5f, 1}, {0.5f, 1}},
    {"scenes/grass", {0, 1558.9f, 124, 110.2f}, {0.5f, 1}, {0.5f, 1}},
    {"scenes/grass", {70, 1616.7f, 84, 74.7f}, {0.5f, 1}, {0.5f, 1}},
    {"scenes/find-starfish", {1008, 1600, 60, 60}, {0.5f, 1}, {0.5f, 1}, 1, false, 16},
    {"scenes/find-stones", {800, 1648, 64, 40.4f}, {0.5f, 1}, {0.5f, 1}},
};

constexpr float CloudSpeed = 12;
constexpr float SwaySeconds = 8;

// Enlarges the island and the boat on a taller screen.
class ScaleWithHeight : public Component
{
public:
    void OnCreate() override { OnResize(); }
    void OnResize() override { GetNode().SetScale(std::clamp(GetNode().Size().Y / 1920, 1.f, 1.18f)); }
};

// A layer whose parts do not move.
Node& AddLayer(ParallaxScenery& cove, const char* name, float nearness)
{
    Node& layer = cove.GetNode().AddNode(name);
    layer.SetCachedAsPicture(true);
    cove.AddLayer(layer, nearness);
    return layer;
}
}

Node& AddCove(Node& parent, Node& page)
{
    Node& node = parent.AddNode("Cove");
    auto& cove = node.Add<ParallaxScenery>(page);

    Node& skyLayer = AddLayer(cove, "Sky", 0);
    skyLayer.SetMask(true);
    AddSceneryParts(skyLayer, Sky);
    AddSceneryParts(AddLayer(cove, "Coasts", 0.2f), Coasts);

    Node& seaLayer = AddLayer(cove, "Sea", 0.5f);
    AddSceneryPart(seaLayer, Sea);
    // On a wide screen the water continues beside the hill.
    AddSceneryPart(seaLayer, DeepSea).GetNode().SetScale({1, -1});
    // The light on the horizon.
    AddColorRect(
        seaLayer, Place::OnScreen({0, 698, 1080, 8}, {0, Horizon}, {1, Horizon}), Colors::White.WithAlpha(0.4f));
    AddSceneryParts(seaLayer, Lights);

    Node& islandLayer = AddLayer(cove, "Island", 0.7f);
    islandLayer.Add<ScaleWithHeight>();
    AddSceneryPart(islandLayer, Island);

    Node& hillLayer = AddLayer(cove, "Hill", 1);
    hillLayer.SetMask(true);
    AddSceneryParts(hillLayer, Hill);

    auto& motion = node.Add<AmbientMotion>();
    Node& cloudLayer = node.AddNode("Clouds");
    cove.AddLayer(cloudLayer, 0.2f);
    for (const SceneryPart& cloud : Clouds)
        motion.AddDrift(AddSceneryPart(cloudLayer, cloud).GetNode(), CloudSpeed);
    Node& boatLayer = node.AddNode("Boats");
    boatLayer.Add<ScaleWithHeight>();
    cove.AddLayer(boatLayer, 0.7f);
    motion.AddSway(AddSceneryPart(boatLayer, Sailboat).GetNode(), {8, 0}, SwaySeconds);
    return hillLayer;
}
