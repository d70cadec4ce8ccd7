#include "game/rewards/moneybox/MoneyBoxGameView.h"

#include "game/analytics/AppAnalytics.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxAnnouncementDialogController.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogController.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxGameViewAnimator.h"
#include "game/rewards/moneybox/MoneyBoxPigView.h"
#include "game/screens/MenuColumns.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/ControlSound.h"
#include "kit/time/timers/RealTimeTimerController.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/progress/Counter.h"

#include <utility>

namespace
{
// How far the note is below the chip with the coins.
constexpr float MoneyBoxNoteDistance = 50;
}

MoneyBoxGameView& MoneyBoxGameView::Build(Node& parent, const Place& place)
{
    Counter& counter = AddCounter(parent, place, "");
    Node& root = counter.GetNode();
    root.Add<Button>();
    root.Add<ButtonAudioController>(AudioName::ButtonCommon);
    auto& view = root.Add<MoneyBoxGameView>();
    view._coinsText = counter.Number();
    view.AddParts(counter.Icon().GetNode(), counter.Number().GetNode(), Place::Center({}, {0, -52}));
    root.Add<ElementUnLocker>(UnLockElementType::MoneyBox, view, UnLockerUpdateEvent::OnLevelEnd)
        .SetTutorial(ShowTutorialEventType::OnEndLevel);
    return view;
}

MoneyBoxGameView& MoneyBoxGameView::AddTo(MenuColumns& menu)
{
    const MenuButton button = menu.AddMenuButton(MenuPlace::MoneyBox, "", "");
    Node& root = button.RoundButton.GetNode();
    auto& view = root.Add<MoneyBoxGameView>();
    view._screen = DialogNotificationScreen::MainMenuScreen;
    view._coinsChip = button.Note.GetNode();
    view._coinsText = button.Note.GetNode().FindInSubtree<Label>();
    view.AddParts(
        root.FindNode("Face")->AddNode("Place", Place::Center({92, 92})), *view._coinsChip, Place::Center({}));
    root.Add<ElementUnLocker>(UnLockElementType::MoneyBox, view, UnLockerUpdateEvent::OnMainMenuEnable);
    return view;
}

void MoneyBoxGameView::AddParts(Node& pigHolder, Node& coins, const Place& notePlace)
{
    Node& root = GetNode();
    root.SetName("MoneyBox");
    root.SetActive(false);
    Find<Button>()->OnClick.Add(this, &MoneyBoxGameView::OnViewClick);

    // The fish is enlarged because it only fills the middle of its canvas when the stand is hidden.
    _pigHolder = pigHolder;
    _pigView = MoneyBoxPigView::Build(pigHolder, Place::Center(pigHolder.Size() * 1.3f));
    root.Add<MoneyBoxGameViewAnimator>(_pigView->GetNode(), coins);
    _lockImage = AddImage(pigHolder, Place::BottomRight({44, 44}, -12, -8), "map/lock-mark").GetNode();

    _note = AddChip(root, notePlace, ChipKind::White, "");
    _note->GetNode().SetName("Note");
    _timerView = _note->AddCountdown();
    _timerView->SetShortFormats("Timer.Format");
}

void MoneyBoxGameView::Construct()
{
    _controller->OnChanged.Add(this, &MoneyBoxGameView::UpdateView);
}

void MoneyBoxGameView::UpdateView()
{
    if (_controller->MoneyBoxesCount() == 0)
        return GetNode().SetActive(false);
    const MoneyBoxInfo& info = _controller->Info();
    _pigView->Setup(info.Config.Id, true, false);
    UpdateCoins(info.StoredCoins);
    UpdateInformationText(info);
    UpdateAnimations(info);
}

// On the menu, the note is only shown together with the coins if it tells the time.
void MoneyBoxGameView::UpdateCoins(int coins)
{
    _coinsText->SetText(_texts->Number(coins));
    _note->GetNode().SetActive(_isEnable && (!_coinsChip || coins == 0 || _controller->Info().TimerController));
    if (!_coinsChip)
        return;
    _coinsChip->SetActive(coins > 0);
    _note->GetNode().SetPosition({0, -ChipBelowMiddle - (coins > 0 ? MoneyBoxNoteDistance : 0)});
}

void MoneyBoxGameView::UpdateInformationText(const MoneyBoxInfo& info)
{
    if (info.TimerController && !info.IsEmpty())
    {
        _note->SetText("");
        _timerView->Initialize(*info.TimerController);
        return _timerView->UpdateTimer(true);
    }
    _timerView->RemoveTimerController();
    if (info.IsEmpty())
        _note->SetText("MoneyBox.View.Empty");
    else if (info.IsFull())
        _note->SetText("Dialog.MoneyBox.GameView.Full.NoTimer");
    else
        _note->SetText("Dialog.MoneyBox.GameView.InProgress.NoTimer");
}

void MoneyBoxGameView::UpdateAnimations(const MoneyBoxInfo& info)
{
    auto& animator = *Find<MoneyBoxGameViewAnimator>();
    animator.StopAnimation();
    animator.StopCoinsPanelScaleAnimation();
    if (!GetNode().IsActiveInTree())
        return;
    if (info.State() == MoneyBoxState::AfterFirstStep)
        animator.StartRotationAnimation();
    if (info.State() != MoneyBoxState::Full)
        return;
    animator.StartTwitchAnimation();
    animator.StartCoinsPanelScaleAnimation();
}

void MoneyBoxGameView::OnViewClick()
{
    if (_isEnable)
    {
        _dialogs->ShowDialogWithStayBanner<MoneyBoxDialogController>();
        _analytics->TrackMoneyBoxDialogOpenEvent(EnumName(_screen), _controller->Info().StoredCoins);
        return;
    }
    _analytics->TrackLockedButtonClick(UnLockElementType::MoneyBox);
    _dialogs->ShowNotification(_screen).SetupDialog(
        _texts->LocalizedString("Dialog.Notification.MoneyBox.NotAvailable", _unLockLevelId));
}

void MoneyBoxGameView::EnableViewInteraction()
{
    Find<Button>()->SetInteractable(true);
    if (std::exchange(_controller->IsShowDialog, false))
        _dialogs->ShowDialogWithStayBanner<MoneyBoxDialogController>();
}

void MoneyBoxGameView::DisableViewInteraction()
{
    Find<Button>()->SetInteractable(false);
}

bool MoneyBoxGameView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    if (!IsEnable())
        return false;
    _dialogs->ShowDialogWithStayBanner<MoneyBoxAnnouncementDialogController>().OnClosed.Add(
        [onTutorialConfirm] { onTutorialConfirm(false); });
    return true;
}

void MoneyBoxGameView::ShowLocked(int unLockLevelId)
{
    _unLockLevelId = unLockLevelId;
    SetLocked(true);
}

void MoneyBoxGameView::SetLocked(bool isLocked)
{
    _isEnable = !isLocked;
    _pigView->GetNode().SetGrey(isLocked);
    _lockImage->SetActive(isLocked);
    UpdateView();
}
