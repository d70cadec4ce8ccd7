#include "game/app/composition/DialogTemplates.h"

#include "base/errors/Errors.h"
#include "game/connection/CheckInternetConnectionDialogController.h"
#include "game/connection/NoInternetBlockerDialogController.h"
#include "game/dialogs/DialogsManager.h"
#include "game/dialogs/PlannedDialogs.h"
#include "game/dialogs/ReceiveCoinsDialogController.h"
#include "game/dialogs/toasts/LayerNotificationDialog.h"
#include "game/dialogs/TutorialInfoDialogController.h"
#include "game/play/extras/BonusWordsDialogController.h"
#include "game/play/facts/FactInfoDialogController.h"
#include "game/play/finish/InfinityLevelsInfoDialogController.h"
#include "game/play/meanings/DictionaryDialogController.h"
#include "game/play/meanings/WordDescriptionDialogController.h"
#include "game/profile/settings/SelectLanguageDialogControllerV2.h"
#include "game/profile/settings/SettingsDialogController.h"
#include "game/screens/loading/LoadingScreenController.h"

namespace
{
struct DialogTemplate
{
    std::string_view Name;
    void (*AddTo)(DialogsPool& pool);
    void (*Open)(DialogsManager& dialogs);
};

template <class T>
DialogTemplate Dialog()
{
    return {
        TypeName<T>(), [](DialogsPool& pool) { pool.AddTemplate<T>(); },
        [](DialogsManager& dialogs) { dialogs.ShowDialog<T>(); }};
}

// clang-format off
const DialogTemplate Templates[] = {
    Dialog<SettingsDialogController>(),
    Dialog<SelectLanguageDialogControllerV2>(),
    Dialog<NoInternetBlockerDialogController>(),
    Dialog<CheckInternetConnectionDialogController>(),
    Dialog<LoadingScreenController>(),
    Dialog<ReceiveCoinsDialogController>(),
    Dialog<TutorialInfoDialogController>(),
    Dialog<BonusWordsDialogController>(),
    Dialog<DictionaryDialogController>(),
    Dialog<WordDescriptionDialogController>(),
    Dialog<ActivitiesDialogController>(),
    Dialog<FirestoreSyncDialogController>(),
    Dialog<RewardRoadDialogController>(),
    Dialog<WelcomeGiftDialogController>(),
    Dialog<CalendarNewDialogController>(),
    Dialog<CalendarRewardDialogController>(),
    Dialog<MoneyBoxDialogController>(),
    Dialog<RuvuvovodUpdateDialogController>(),
    Dialog<FakeContestDialogController>(),
    Dialog<DailyMechanicTutorialDialogController>(),
    Dialog<DepthSecretsNewGameModeDialogController>(),
    Dialog<FactInfoDialogController>(),
    Dialog<InfinityLevelsInfoDialogController>(),
};
// clang-format on
}

void AddDialogTemplates(DialogsPool& pool)
{
    pool.AddTemplate<NotificationDialog>();
    pool.AddTemplate<LayerNotificationDialog>();
    for (const DialogTemplate& dialog : Templates)
        dialog.AddTo(pool);
}

void OpenDialog(DialogsManager& dialogs, std::string_view name)
{
    for (const DialogTemplate& dialog : Templates)
        if (dialog.Name == name)
            return dialog.Open(dialogs);
    throw MissingKey("there is no dialog " + std::string(name));
}

std::vector<std::string> DialogNames()
{
    std::vector<std::string> names;
    for (const DialogTemplate& dialog : Templates)
        names.emplace_back(dialog.Name);
    return names;
}
