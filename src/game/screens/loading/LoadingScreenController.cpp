#include "game/screens/loading/LoadingScreenController.h"

#include "engine/controls/ClickArea.h"
#include "game/screens/loading/LoadingScreenAnimator.h"
#include "game/screens/scenery/SceneryPart.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr SceneryPart Scenery[] = {
    {"scenes/water-deep", {0, 0, 1080, 1920}, {0, 0}, {1, 1}},
    {"scenes/shafts", {0, 0, 1080, 1500}, {0, 0}, {1, 0.8f}, 0.22f},
    {"scenes/bed-back", {0, 1670, 1080, 250}, {0, 1}, {1, 1}},
    {"scenes/kelp-deep", {31.7f, 1444, 144.7f, 310}, {0, 1}, {0, 1}},
    {"scenes/kelp-deep", {123.2f, 1570, 89.6f, 192}, {0, 1}, {0, 1}},
    {"scenes/kelp-deep", {879.6f, 1474, 128.8f, 276}, {1, 1}, {1, 1}},
    {"scenes/fan-coral", {941.1f, 1618, 137.8f, 142}, {1, 1}, {1, 1}},
    {"scenes/fan-violet", {12.8f, 1654, 118.4f, 122}, {0, 1}, {0, 1}},
    {"scenes/bed-front", {0, 1740, 1080, 180}, {0, 1}, {1, 1}},
};
}

LoadingScreenController& LoadingScreenController::Build(Node& parent)
{
    Node& root = parent.AddNode("LoadingScreenController");
    root.SetLayer(Layer::Loading);
    Node& water = root.AddNode("Water");
    water.SetCachedAsPicture(true);
    water.Add<ClickArea>();
    AddSceneryParts(water, Scenery);
    Node& area = root.AddNode("FloatingArea", Place::Center({600, 160}, {0, 80}));
    Node& fish = area.AddNode("Fish", Place::Center({180, 180}));
    Image& body = AddImage(fish, Place::Fill(), "creatures/fish-clown");
    root.Add<LoadingScreenAnimator>(fish, body.GetNode());

    auto& screen = root.Add<LoadingScreenController>();
    screen._loadingText =
        AddLabel(root, Place::Center({900, 80}, {0, -160}), Style::Title, "Loading.Wait", Colors::White);
    screen.SetupScreen(false);
    return screen;
}

void LoadingScreenController::SetupScreen(bool isShowLoadingView)
{
    _loadingText->GetNode().SetActive(isShowLoadingView);
}
