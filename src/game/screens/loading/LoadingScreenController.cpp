#include "game/screens/loading/LoadingScreenController.h"

#include "engine/controls/ClickArea.h"
#include "game/screens/loading/LoadingScreenAnimator.h"
#include "game/widgets/Shapes.h"

LoadingScreenController& LoadingScreenController::Build(Node& parent)
{
    Node& root = parent.AddNode("LoadingScreenController");
    root.SetLayer(Layer::Loading);
    AddColor(root, Place::Fill(), Colors::Deep).GetNode().Add<ClickArea>();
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
