#include "game/teams/TeamNotices.h"

#include "base/text/Letters.h"
#include "game/teams/FirestoreTeamsController.h"
#include "kit/dialogs/ConfirmActionDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/WarningDialogController.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/texts/UntrustedText.h"

std::string NameInSentence(std::string_view name)
{
    // The longest name that a player can give a team.
    constexpr size_t longest = 20;
    const std::string clean = CleanUntrustedName(name);
    return CountUtf16Units(clean) <= longest ? clean : GetFirstUtf16Units(clean, longest - 1) + "…";
}

void TeamNotices::Toast(const std::string& key, int number)
{
    _dialogs.ShowNotification(DialogNotificationScreen::HeaderOutScreen)
        .SetupDialog(_texts.LocalizedString(key, number));
}

void TeamNotices::ShowFailure(TeamFailure failure, const std::string& teamName)
{
    switch (failure)
    {
    case TeamFailure::NoConnection:
        return Toast("Dialog.NoConnection.Message");
    case TeamFailure::NoTeam:
        return Warn("Teams.Dialog.Warning.NoTeam.Tilte", "Teams.Dialog.Warning.NoTeam.Message", teamName);
    case TeamFailure::NameTaken:
        return Toast("Teams.Error.NameTaken");
    case TeamFailure::BadName:
        return Toast("Teams.Error.BadName");
    case TeamFailure::NotEnoughCoins:
        return Toast("Teams.Error.NotEnoughCoins");
    case TeamFailure::Private:
        return Toast("Teams.Error.Private");
    case TeamFailure::LevelTooLow:
        return Toast("Teams.Error.LevelTooLow");
    case TeamFailure::Full:
        return Toast("Teams.Error.Full");
    case TeamFailure::None:
    case TeamFailure::NotAllowed:
        return;
    }
}

void TeamNotices::Confirm(
    const std::string& key, const std::string& name, Callback<> onConfirm, Callback<> onShown,
    std::function<bool()> stayCondition)
{
    auto& dialog = _dialogs.ShowDialog<ConfirmActionDialogController>(std::move(onShown));
    dialog.MySetup(_texts.LocalizedString(key, NameInSentence(name)), std::move(onConfirm));
    dialog.StayWhile([&teams = _teams, team = _teams.Name(), stayCondition = std::move(stayCondition)]
                     { return teams.HasTeam() && teams.Name() == team && (!stayCondition || stayCondition()); });
}

void TeamNotices::WarnOfRemoval()
{
    Warn("Teams.Dialog.Warning.KickedOff.Tilte", "Teams.Dialog.Warning.KickedOff.Message", "");
}

void TeamNotices::Warn(const std::string& titleKey, const std::string& messageKey, const std::string& name)
{
    _dialogs.ShowDialog<WarningDialogController>().MySetup(
        _texts.LocalizedString(titleKey), _texts.LocalizedString(messageKey, NameInSentence(name)));
}
