#include "app/composition/Composition.h"

#include "app/composition/GamePanel.h"
#include "app/composition/MainMenuScreen.h"
#include "base/container/Container.h"
#include "game/screens/BlackScreen.h"
#include "game/screens/router/GameRouterController.h"

void InstallScreens(Container& scene, Node& root)
{
    scene.Bind<RouterViewConfig>();
    scene.Bind<GameRouterController, IDialogsScreen>();
    GamePanel& game = GamePanel::Build(root);
    InstallMainMenu(scene, root).OnViewShown.Add(&game, &GamePanel::OnCovered);
    scene.BindInstance(BlackScreen::Build(root));
}
