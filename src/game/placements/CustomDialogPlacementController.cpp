#include "game/placements/CustomDialogPlacementController.h"

#include "game/account/save/FirestoreSyncDialogController.h"
#include "game/advertising/activities/ActivitiesDialogController.h"
#include "game/placements/PlacementsPlayerSettings.h"
#include "game/rewards/road/RewardRoadDialogController.h"
#include "game/rewards/welcome/WelcomeGiftDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/time/MyDtTime.h"

#include <algorithm>
#include <limits>

namespace
{
template <class T>
BaseCustomViewDialogController& Show(DialogsManager& dialogs)
{
    return dialogs.ShowDialog<T>();
}

struct CustomDialog
{
    std::string_view Id;
    BaseCustomViewDialogController& (*Show)(DialogsManager& dialogs);
};

constexpr CustomDialog CustomDialogs[] = {
    {"ActivityDialog", Show<ActivitiesDialogController>},
    {"SaveProgressDialog", Show<FirestoreSyncDialogController>},
    {"RewardRoadOffer", Show<RewardRoadDialogController>},
    {"WelcomeGiftDialog", Show<WelcomeGiftDialogController>},
};

const CustomDialog* FindDialog(const std::string& id)
{
    const CustomDialog* found = std::ranges::find(CustomDialogs, id, &CustomDialog::Id);
    return found == std::end(CustomDialogs) ? nullptr : found;
}
}

CustomDialogPlacementController::CustomDialogPlacementController(
    StaticDialogsPlacementsRemoteConfig& config, DialogPlacementsArgumentCollector& arguments, DialogsManager& dialogs,
    PlacementsPlayerSettings& settings, const MyDtTime& time)
    : BaseDialogPlacementController(arguments),
      _dialogs(dialogs),
      _settings(settings),
      _time(time)
{
    for (const CustomDialog& dialog : CustomDialogs)
        AddDialogArguments(std::string(dialog.Id));
    config.SubscribeAndApply(this, &CustomDialogPlacementController::OnConfig);
}

void CustomDialogPlacementController::OnConfig(const Placements& config)
{
    FillConditions(config);
    for (const auto& [name, entries] : config)
        for (const PlacementConfig& entry : entries)
            if (!FindDialog(entry.Id))
                ExceptionLog::Write("dialogs_placements_config", "there is no dialog " + entry.Id);
}

void CustomDialogPlacementController::AddDialogArguments(const std::string& id)
{
    Arguments().AddArgumentCallback(
        "IsDialogShown:" + id, this, [](CustomDialogPlacementController&) { return false; });
    Arguments().AddArgumentCallback(
        "DialogShowInterval:" + id, this,
        [id](CustomDialogPlacementController& self)
        {
            const auto lastShow = self._settings.DialogLastShowDate(id);
            return lastShow.IsStored() ? self.Arguments().HoursSince(lastShow) : std::numeric_limits<int>::max();
        });
}

BaseDialogController* CustomDialogPlacementController::CreateDialog(
    const std::string& id, DialogPlacementType placement)
{
    const CustomDialog* known = FindDialog(id);
    if (!known)
        return nullptr;
    BaseCustomViewDialogController& dialog = known->Show(_dialogs);
    dialog.SetupOpenedFrom(placement);
    Arguments().SetArgument("IsDialogShown:" + id, true);
    _settings.DialogLastShowDate(id) = _time.UtcNow();
    return &dialog;
}
