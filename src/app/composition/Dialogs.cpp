#include "app/composition/Composition.h"

#include "app/composition/DialogTemplates.h"
#include "game/connection/InternetConnectionNotificationService.h"
#include "game/cove/MainMenuDialogs.h"
#include "game/placements/CustomDialogPlacementController.h"
#include "game/play/MainGameDialogs.h"
#include "game/store/shop/StoreDialogs.h"
#include "kit/dialogs/DialogAnimator.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/SaveFailureNotice.h"

void InstallDialogs(Container& scene, Node& root)
{
    auto& pool = root.AddNode("DialogsPool").Add<DialogsPool>();
    AddDialogTemplates(pool);
    scene.BindInstance(pool);
    scene.BindInstance(DialogsManager::Build(root));
    scene.Bind<DialogAnimatorConfig>();
    scene.Bind<InternetConnectionNotificationService>();

    scene.Bind<DialogPlacementsArgumentCollector>();
    scene.Bind<CustomDialogPlacementController>();
    scene.Bind<DialogsQueueController>();
    scene.Bind<MainMenuDialogOpener>();
    scene.Bind<MainMenuDialogs>();
    scene.Bind<MainGameDialogs>();
    scene.Bind<StoreDialogs>();
    scene.Bind<SaveFailureNotice>().Eager();
}
