#include "app/composition/Room.h"
#include "game/cove/MenuWords.h"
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
        .AddWords = AddMenuWords,
    };
}
