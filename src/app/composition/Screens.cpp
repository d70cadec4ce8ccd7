#include "app/composition/Composition.h"

#include "base/container/Container.h"
#include "game/cove/MainMenuScreen.h"
#include "game/mainlevels/GamePanel.h"
#include "game/screens/BlackScreen.h"
#include "game/screens/router/GameRouterController.h"
#include "game/screens/router/ScreenRefresher.h"

void InstallScreens(Container& scene, Node& root)
{
    scene.Bind<RouterViewConfig>();
    scene.Bind<GameRouterController, IDialogsScreen>();
    scene.Bind<ScreenRefresher>().Eager();
    GamePanel& game = GamePanel::Build(root);
    InstallMainMenu(scene, root).OnViewShown.Add(&game, &GamePanel::OnCovered);
    scene.BindInstance(BlackScreen::Build(root));
}
