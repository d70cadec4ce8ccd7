#include "game/app/composition/Composition.h"

#include "game/app/composition/DialogTemplates.h"
#include "game/connection/InternetConnectionNotificationService.h"
#include "game/dialogs/DialogAnimator.h"
#include "game/dialogs/DialogsManager.h"

void InstallDialogs(Container& scene, Node& root)
{
    auto& pool = root.AddNode("DialogsPool").Add<DialogsPool>();
    AddDialogTemplates(pool);
    scene.BindInstance(pool);
    scene.BindInstance(DialogsManager::Build(root));
    scene.Bind<DialogAnimatorConfig>();
    scene.Bind<InternetConnectionNotificationService>();
}
