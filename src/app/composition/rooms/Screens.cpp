#include "app/composition/Room.h"
#include "game/cove/MenuJourneyFunctions.h"
#include "game/screens/loading/LoadingScreenController.h"
#include "kit/dialogs/ReceiveCoinsDialogController.h"
#include "kit/dialogs/TutorialInfoDialogController.h"

Room ScreensRoom()
{
    return {
        .Dialogs =
            {
                DialogOf<LoadingScreenController>(),
                DialogOf<ReceiveCoinsDialogController>(),
                DialogOf<TutorialInfoDialogController>(),
            },
        .AddJourneyFunctions = AddMenuJourneyFunctions,
    };
}
