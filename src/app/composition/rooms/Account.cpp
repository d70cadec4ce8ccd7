#include "app/composition/Room.h"
#include "game/account/AccountJourneyFunctions.h"
#include "game/account/AccountPlayerSettings.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/save/CloudSaveSettingsRows.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/account/save/FirestoreSyncDialogController.h"
#include "game/account/save/FirestoreSyncHandler.h"
#include "game/account/save/FirestoreSyncOffConfirmationDialogController.h"
#include "game/account/save/UnsavedProgress.h"
#include "game/account/signin/SignInSheet.h"
#include "game/account/SyncController.h"

namespace
{
void InstallAccountForGame(Container& game)
{
    game.Bind<AccountPlayerSettings>();
    game.Bind<UnsavedProgress>();
    game.Bind<SheetAccountPicker, IAccountPicker>();
    game.Bind<FirestoreProvider>().Eager();
    game.Bind<SyncController>();
}

void InstallAccountForScene(Container& scene, Node&)
{
    scene.Bind<FirestoreSyncHandler>();
    scene.Bind<FirestoreSyncController>().Eager();
    scene.Bind<SaveProgressSettingsRow, ISettingsFeature>();
    scene.Bind<RestoreProgressSettingsRow, ISettingsFeature>();
}
}

Room AccountRoom()
{
    return {
        .InstallForGame = InstallAccountForGame,
        .InstallForScene = InstallAccountForScene,
        .Dialogs =
            {DialogOf<FirestoreSyncDialogController>(), DialogOf<CheckFirestoreSyncDialogController>(),
             DialogOf<FirestoreSyncOffConfirmationDialogController>()},
        .AddJourneyFunctions = AddAccountJourneyFunctions,
    };
}
