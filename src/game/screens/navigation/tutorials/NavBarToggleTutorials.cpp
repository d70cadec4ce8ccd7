#include "game/screens/navigation/tutorials/NavBarToggleTutorials.h"

#include "game/analytics/AppAnalytics.h"
#include "game/dive/DepthSecretsDialogs.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"

bool NavBarTournamentToggleTutorialActivator::ShowTutorial(const Callback<bool>& onConfirm)
{
    if (_tournament->IsTutorialShown || _player->IsGameElementTutorialShown("Tournament"))
        return false;
    _analytics->TrackTournamentNotificationOpenEvent("activation");
    _player->IsGameElementTutorialShown("Tournament") = true;
    return NavBarToggleTutorialActivator::ShowTutorial(onConfirm);
}

bool NavBarDiveToggleTutorialActivator::ShowTutorial(const Callback<bool>& onConfirm)
{
    _navBar->SetOnlyInteractableToggle(NavBarMenuElementType::Dive);
    _dialogs->ShowDialog<DepthSecretsNewGameModeDialogController>().OnClosed.Add(
        this, [onConfirm](NavBarDiveToggleTutorialActivator& self)
        { self.NavBarToggleTutorialActivator::ShowTutorial(onConfirm); });
    return false;
}

void NavBarDiveToggleTutorialActivator::OnConfirmTutorial()
{
    NavBarToggleTutorialActivator::OnConfirmTutorial();
    _navBar->SetAllTogglesInteractable();
}
