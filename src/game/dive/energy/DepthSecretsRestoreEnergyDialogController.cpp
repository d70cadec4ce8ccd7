#include "game/dive/energy/DepthSecretsRestoreEnergyDialogController.h"

#include "game/advertising/rewarded/AddVideoButton.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/store/shop/StoreDialogController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Chips.h"

namespace
{
constexpr DepthSecretsRestoreEnergyAnimationConfig RestoreAnimation;
constexpr float RefillSwitchSeconds = 0.5f;
constexpr float SecondsAfterRefill = 0.4f;
}

DepthSecretsRestoreEnergyDialogController& DepthSecretsRestoreEnergyDialogController::Build(Node& parent)
{
    using Self = DepthSecretsRestoreEnergyDialogController;
    auto& dialog = AddDialog<Self>(
        parent, {.Title = "Crossword.Energy.Restore.Dialog.Title", .Height = 1100, .ClosesOnBackgroundClick = false});
    Node& panel = dialog.Panel();
    Node& content = panel.AddNode("Energy");
    dialog._energyView =
        DepthSecretsEnergyBarView::Build(content, Place::Top({}, 276, 150), DepthSecretsTimerPlacement::Other);
    dialog._view = DepthSecretsEnergyRestoreDialogView::Build(content, *content.FindNode("EnergyTimer"));

    dialog._coinsOffer = AddButton(
        panel, Place::Top({720, 144}, 696), Coral, "",
        {.Name = "EnergyForCoins", .Picture = "icons/energy", .Text = Style::Title});
    dialog._coinsOffer->OnClick.Add(&dialog, &Self::TryBuyEnergy);
    dialog._price = AddChip(dialog._coinsOffer->GetNode(), Place::Bottom({}, -22), ChipKind::White, "0", "icons/coin")
                        .GetNode()
                        .FindInSubtree<Label>();

    RewardVideoButton& video = AddVideoButton(
        panel, Place::Top({720, 144}, 892), "", RewardedPlacements::RewardEnergyInRestoreDialog,
        DialogNotificationScreen::DialogScreen, {.Name = "EnergyForVideo", .Text = Style::Title});
    video.OnButtonClick.Add(
        &dialog, [](Self& self) { self._analytics->TrackCrosswordEnergyRestoreDialogAdsRestoreClick(); });
    video.OnComplete.Add(&dialog, &Self::BuyEnergy);
    dialog._videoOffer = video.GetButton();

    dialog._coins = AddHideableCoinsCountView(dialog.GetNode(), 240);
    return dialog;
}

void DepthSecretsRestoreEnergyDialogController::Construct()
{
    _energy->EnergyChangedOnTime.Add(this, &DepthSecretsRestoreEnergyDialogController::TryCloseDialogAnimated);
    _energy->RestoredOnNewDay.Add(this, &DepthSecretsRestoreEnergyDialogController::TryCloseDialogAnimated);
}

void DepthSecretsRestoreEnergyDialogController::ShowDialog(Callback<> onComplete)
{
    OnCancel.Clear();
    _outerEnergyView = nullptr;
    _isClosedByCloseButton = true;
    _view->SetMaxEnergy(_energy->MaxEnergy());
    _view->ResetState();
    _coins->GetNode().SetActive(false);
    SetupButtons();
    _analytics->TrackCrosswordEnergyRestoreDialogOpen();
    Super::ShowDialog(std::move(onComplete));
}

void DepthSecretsRestoreEnergyDialogController::SetupButtons()
{
    _offers = _config->GetConfigData().RestoreConfig;
    _coinsOffer->Find<ButtonLook>()->SetText({"Crossword.Energy.Restore.Dialog.Coins.Button", _offers.EnergyForCoins});
    _coinsOffer->GetNode().SetActive(_offers.EnergyForCoins > 0);
    SetText(*_price, std::to_string(_offers.CoinsForRestore));
    _videoOffer->Find<ButtonLook>()->SetText({"Crossword.Energy.Restore.Dialog.Ad.Button", _offers.EnergyForRewarded});
    _videoOffer->GetNode().SetActive(_offers.ShowEnergyForRewardedButton && _offers.EnergyForRewarded > 0);
}

void DepthSecretsRestoreEnergyDialogController::CloseDialogByManager(Callback<> onComplete)
{
    if (!std::exchange(_isClosedByCloseButton, false))
        return Super::CloseDialogByManager(std::move(onComplete));

    _analytics->TrackCrosswordEnergyRestoreDialogExitClick();
    const auto cancel = [onComplete, listeners = OnCancel.TakeAll()](DepthSecretsRestoreEnergyDialogController&)
    {
        onComplete();
        for (const Callback<>& listener : listeners)
            listener();
    };
    Super::CloseDialogByManager({this, cancel});
}

void DepthSecretsRestoreEnergyDialogController::TryBuyEnergy()
{
    _analytics->TrackCrosswordEnergyRestoreDialogCoinRestoreClick();
    if (_energy->IsRestored())
        return;
    const int price = _offers.CoinsForRestore;
    if (!_player->TryChangeCoinsCount(
            -price, BiAnalyticsHelper::BuildOutcomeParameters("restore_energy_dialog", CurrencySourceType::Meta)))
    {
        Dialogs().ShowDialog<StoreDialogController>().OpenedFrom(GameType::None, "crossword_energy");
        return;
    }
    Sequence payment;
    payment.Append(_coins->Show()).Append(_coins->PlayCounterAnimation(-price, 0.5f)).Append(_coins->Hide(true));
    BuyEnergyAnimated(_offers.EnergyForCoins, _coinsOffer->GetNode(), payment);
}

void DepthSecretsRestoreEnergyDialogController::BuyEnergy()
{
    // If the energy has become full during the video, the dialog is closing already and has nothing to animate.
    if (_isClosedByCloseButton)
        return BuyEnergyAnimated(_offers.EnergyForRewarded, _videoOffer->GetNode(), Sequence());
    _energy->ChangeEnergy(_offers.EnergyForRewarded);
    if (_outerEnergyView)
        _outerEnergyView->SynchronizeViewEnergy();
}

void DepthSecretsRestoreEnergyDialogController::BuyEnergyAnimated(
    int energyToAdd, const Node& offer, const Tween& payment)
{
    const int added = _energy->ChangeEnergy(energyToAdd);
    const float spread = 1 / RestoreAnimation.RandomOffsetDivider;
    Sequence sequence;
    sequence.Append(payment).Join(
        _energyView->PlayCollectEnergyAnimation(GetNode(), {offer.WorldCenter(), {spread, spread}, added}));
    if (_outerEnergyView)
        sequence.Join(_outerEnergyView->SynchronizeViewEnergy());
    sequence.InsertCallback(
        0.25, this,
        [](DepthSecretsRestoreEnergyDialogController& self) { self.Sounds().PlaySound(AudioName::EnergyFly); });
    CloseAfter(
        sequence.Append(_view->TrySwitchState(_energy->CurrentEnergy(), RestoreAnimation.SwitchStateAnimationTime))
            .AppendInterval(RestoreAnimation.FinalDelay));
}

void DepthSecretsRestoreEnergyDialogController::TryCloseDialogAnimated()
{
    if (IsInUse() && _isClosedByCloseButton && _energy->IsRestored())
        CloseAfter(
            _view->TrySwitchState(_energy->CurrentEnergy(), RefillSwitchSeconds).AppendInterval(SecondsAfterRefill));
}

void DepthSecretsRestoreEnergyDialogController::CloseAfter(const Sequence& animation)
{
    _isClosedByCloseButton = false;
    animation.HoldInput(*_inputLock, *this)
        .OnComplete(this, [](DepthSecretsRestoreEnergyDialogController& self) { self.Dialogs().CloseDialog(self); });
}
