#include "game/rewards/moneybox/dialogs/MoneyBoxDialogController.h"

#include "engine/layout/SafeArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogAnimator.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogPurchaser.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogView.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxTutorialDialogController.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxUpgradeDialogController.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/store/buttons/PurchaseButtonController.h"
#include "game/store/buttons/PurchasingViewAnimatorInfo.h"
#include "game/store/buttons/RewardedVideoPurchasing.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/HideableCoinsCountView.h"

MoneyBoxDialogController& MoneyBoxDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<MoneyBoxDialogController>(
        parent, {.Title = "Dialog.MoneyBox.Title", .Height = 1336, .ClosesOnBackgroundClick = false});
    MoneyBoxDialogView& view = MoneyBoxDialogView::Build(dialog.Panel());
    dialog._dialogView = view;
    dialog.AddCloseButton(view.OkButton());

    Button& info = AddIconButton(dialog.Panel(), Place::TopLeft({104, 104}, 24, 20), "glyphs/info", Colors::Ocean, 68);
    info.GetNode().SetName("InfoButton");
    info.OnClick.Add(&dialog, &MoneyBoxDialogController::ShowTutorialDialog);
    dialog._tutorialButton = info.GetNode();

    Node& root = dialog.GetNode();
    Node& header = root.AddNode("Header").Add<SafeAreaFitter>().GetNode();
    dialog._dialogAnimator = root.Add<MoneyBoxDialogAnimator>(view, AddHideableCoinsCountView(header, 80));
    dialog._dialogPurchaser = root.Add<MoneyBoxDialogPurchaser>(view.PurchasingButton());
    root.Add<RewardedVideoPurchasing>(DialogNotificationScreen::DialogScreen);
    view.PurchasingButton().GetNode().Add<PurchasingButtonRewardedAnimator>();
    return dialog;
}

bool MoneyBoxDialogController::IsCancelable() const
{
    return !_dialogPurchaser->IsPurchasing() && !_dialogAnimator->IsPlaying();
}

void MoneyBoxDialogController::OnSetup()
{
    _tutorialButton->SetActive(_controller->IsInfoEnabled());
    _controller->UpdateBundleConfig();
    _dialogPurchaser->Setup();
    _dialogView->Setup();
    _dialogAnimator->Setup();
}

void MoneyBoxDialogController::OnReset()
{
    _dialogPurchaser->Reset();
}

void MoneyBoxDialogController::ShowDialog(Callback<> onComplete)
{
    const bool canBeOpened = _controller->Info().IsCanTakeMoney();
    SetSounds(canBeOpened ? AudioName::DialogMoneyBoxIn : AudioName::DialogNeutral, AudioName::DialogOut);
    BaseDialogController::ShowDialog(std::move(onComplete));
    ShowUpgradeDialog();
}

void MoneyBoxDialogController::ShowUpgradeDialog()
{
    ShowMoneyBoxUpgradeIfDue(*_controller, Dialogs());
}

void MoneyBoxDialogController::ShowTutorialDialog()
{
    if (!IsCancelable())
        return;
    _analytics->TrackMoneyBoxInfoClick();
    Dialogs().ShowDialog<MoneyBoxTutorialDialogController>();
}

void MoneyBoxDialogController::ExternalSetInteractableButtons(bool isInteractable)
{
    SetInteractableButtons(isInteractable);
    _dialogView->SetInteractable(isInteractable);
}

// Unlike CloseDialog, this leaves toasts open, so that the player can read what went wrong.
void MoneyBoxDialogController::ExternalCloseDialog()
{
    Dialogs().CloseDialog(*this);
}
