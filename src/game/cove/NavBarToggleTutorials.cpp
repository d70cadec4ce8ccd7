#include "game/cove/NavBarToggleTutorials.h"

#include "game/analytics/AppAnalytics.h"
#include "game/dive/DepthSecretsDialogs.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/Shapes.h"

namespace
{
// Raises the hand from its usual place, so that it points at the tab's picture and leaves its name visible.
constexpr float HandAboveName = 84;

// Introduces the tab when its element unlocks. x is the tab's distance to the right of the screen's centre.
template <class Activator>
void AddTabTutorial(NavBarToggleController& tab, UnLockElementType element, float x, const char* text)
{
    Node& toggle = tab.GetNode();
    Node& background = AddImage(toggle, Place::Fill(3, 6, 3, 16), "panels/plain", Colors::Paper).GetNode();
    background.MoveToBack();
    background.SetActive(false);
    Node& node = toggle.AddNode("Tutorial");
    auto& tutorial = GameElementTutorial::AddTo(toggle, x, text);
    Node& hand = *toggle.FindNode("TutorialCursor");
    hand.SetPosition(hand.Position() + Vec2{0, HandAboveName});
    auto& activator = node.Add<Activator>(tutorial, background);
    node.Add<ElementUnLocker>(element, activator, UnLockerUpdateEvent::OnNavBarEnabled)
        .SetTutorial(ShowTutorialEventType::OnMainMenuEnable);
}
}

void AddTabTutorials(const NavBarController& navBar)
{
    AddTabTutorial<NavBarTournamentToggleTutorialActivator>(
        *navBar.GetToggleByType(NavBarMenuElementType::Tournament), UnLockElementType::Tournament, -432,
        "Tournament.Mechanic.Announcement");
    AddTabTutorial<NavBarDiveToggleTutorialActivator>(
        *navBar.GetToggleByType(NavBarMenuElementType::Dive), UnLockElementType::DepthSecrets, 432,
        "NavBar.Dive.Tutorial");
}

bool NavBarTournamentToggleTutorialActivator::IsTutorialShown(UnLockElementType element, PlayerSettings& player) const
{
    return _tournament->IsTutorialShown || NavBarToggleTutorialActivator::IsTutorialShown(element, player);
}

bool NavBarTournamentToggleTutorialActivator::ShowTutorial(const Callback<bool>& onConfirm)
{
    if (IsTutorialShown(UnLockElementType::Tournament, *_player))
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

void NavBarDiveToggleTutorialActivator::ResetTutorial()
{
    NavBarToggleTutorialActivator::ResetTutorial();
    _navBar->SetAllTogglesInteractable();
}
