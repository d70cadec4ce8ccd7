#include "game/app/composition/Composition.h"

#include "game/app/composition/DialogTemplates.h"
#include "game/connection/InternetConnectionNotificationService.h"
#include "game/dialogs/DialogAnimator.h"
#include "game/dialogs/DialogsManager.h"
#include "game/dialogs/placements/CustomDialogPlacementController.h"
#include "game/dialogs/queues/MainGameDialogs.h"
#include "game/dialogs/queues/MainMenuDialogs.h"
#include "game/dialogs/queues/StoreDialogs.h"
#include "game/dialogs/toasts/SavingNotice.h"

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
    scene.Bind<MainMenuOffers>();
    scene.Bind<MainMenuDialogs>();
    scene.Bind<MainGameDialogs>();
    scene.Bind<StoreDialogs>();
    scene.Bind<SavingNotice>().Eager();
}
