#include "game/aquarium/counters/GameAquariumShellsCountView.h"

#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/counters/AquariumDataViews.h"
#include "game/aquarium/dialogs/AquariumMetaInfoDialogController.h"
#include "game/aquarium/screen/AquariumScreenDialogController.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/progress/Counter.h"

#include <algorithm>

GameAquariumShellsCountView& GameAquariumShellsCountView::Build(Node& parent, const Place& place)
{
    Counter& counter = AddCounter(parent, place, "icons/shell");
    Node& root = counter.GetNode();
    root.SetName("Shells");
    root.SetActive(false);
    auto& view = root.Add<GameAquariumShellsCountView>();
    root.Add<Button>().OnClick.Add(&view, &GameAquariumShellsCountView::OnAquariumClick);
    root.Add<ButtonAudioController>(AudioName::ButtonCommon);

    AquariumShopNotificationView::Build(root).GetNode().SetPosition({12, 22});
    view._lockIcon =
        AddImage(counter.Icon().GetNode(), Place::BottomRight({44, 44}, -12, -8), "map/lock-mark").GetNode();
    view._tutorialCursor = AddTutorialCursor(root, Place::Left({}, -76, 44)).GetNode();
    // The hand points from the side, because an event's button is below the counter.
    view._tutorialCursor->SetRotation(-80);
    view._tutorialCursor->SetActive(false);
    root.Add<ElementUnLocker>(UnLockElementType::Aquarium, view, UnLockerUpdateEvent::OnLevelEnd)
        .SetTutorial(ShowTutorialEventType::OnEndLevel);
    return view;
}

void GameAquariumShellsCountView::Construct()
{
    _aquarium->OnUpdateView.Add(this, &GameAquariumShellsCountView::Refresh);
}

// Players who have found the aquarium through its tab no longer need the hand.
void GameAquariumShellsCountView::Refresh()
{
    UpdateShellsCount();
    if (_aquarium->IsAquariumTutorialShown)
        ResetTutorial();
}

void GameAquariumShellsCountView::UpdateShellsCount(int missing)
{
    Find<Counter>()->SetNumber(std::max(0, _aquarium->ShellsCount - missing));
}

Node& GameAquariumShellsCountView::Icon() const
{
    return Find<Counter>()->Icon().GetNode();
}

void GameAquariumShellsCountView::EnableViewInteraction()
{
    Find<Button>()->SetInteractable(true);
}

void GameAquariumShellsCountView::DisableViewInteraction()
{
    Find<Button>()->SetInteractable(false);
}

void GameAquariumShellsCountView::ShowLocked(int unLockLevelId)
{
    _unLockLevelId = unLockLevelId;
    SetLocked(true);
}

void GameAquariumShellsCountView::SetLocked(bool isLocked)
{
    _isEnable = !isLocked;
    _lockIcon->SetActive(isLocked);
    Find<Counter>()->Icon().SetGrey(isLocked);
}

void GameAquariumShellsCountView::OnAquariumClick()
{
    if (_isEnable)
    {
        _dialogs->ShowDialog<AquariumScreenDialogController>().OnPlay.Add(
            this, [](GameAquariumShellsCountView& self) { self.OnPlay(); });
        return;
    }
    _analytics->TrackLockedButtonClick(UnLockElementType::Aquarium);
    _dialogs->ShowNotification(DialogNotificationScreen::FinalScreen)
        .SetupDialog(_texts->LocalizedString("Dialog.Notification.Aquarium.NotAvailable", _unLockLevelId));
}

// The dialog is shown only once for all languages, the hand until the player has visited the aquarium.
bool GameAquariumShellsCountView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    _tutorialCursor->SetActive(!_aquarium->IsAquariumTutorialShown);
    if (_dialogs->IsExistDialogs())
        return false;
    if (_aquarium->IsAquariumInfoDialogShown)
    {
        onTutorialConfirm(false);
        return true;
    }
    _aquarium->IsAquariumInfoDialogShown = true;
    auto& dialog = _dialogs->ShowDialogWithStayBanner<AquariumMetaInfoDialogController>();
    dialog.SetupDialog(AquariumInfoDialogType::Info);
    dialog.OnClosed.Add([onTutorialConfirm] { onTutorialConfirm(false); });
    return true;
}
