#include "game/play/extras/BonusWordsDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/play/extras/BonusWordsController.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/progress/ProgressView.h"

BonusWordsDialogController& BonusWordsDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<BonusWordsDialogController>(parent, {.Title = "ExtraWords.Title", .Height = 888});
    Node& panel = dialog.Panel();
    dialog._effect = AddImage(panel, Place::Top({520, 520}, 96), "glyphs/glow", Colors::Glow).GetNode();
    dialog._chestIcon = AddImage(panel, Place::Top({280, 280}, 216), "");

    AddImage(panel, Place::TopLeft({96, 96}, 88, 524), "icons/bottle");
    dialog._progress = AddProgressView(panel, Place::TopLeft({520, 48}, 192, 548), BarKind::Violet);

    dialog._prizeNotReadyPanel = AddParagraph(panel, Place::Bottom({776, 208}, 48), "ExtraWords.Hint").GetNode();
    dialog._getButton =
        AddButton(panel, Place::Bottom({680, 152}, 64), Kelp, "ExtraWords.Take", {.Text = Style::Title});
    return dialog;
}

void BonusWordsDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    _getButton->OnClick.Add(this, &BonusWordsDialogController::OnGetPrize);
}

void BonusWordsDialogController::OnSetup()
{
    const bool isReady = _bonusWords->IsProgressFull();
    _chestIcon->SetPicture(RewardConfig::GetRewardConfig(_chests->IsCurrentChestBonus()).Closed);
    SetSounds(isReady ? AudioName::DialogBonusWordsProgressFull : AudioName::DialogNeutral, AudioName::DialogOut);
    _getButton->GetNode().SetActive(isReady);
    _effect->SetActive(isReady);
    _prizeNotReadyPanel->SetActive(!isReady);
    _progress->SetProgress(_bonusWords->CurrentProgress(), _bonusWords->MaxProgress());
}

void BonusWordsDialogController::OnGetPrize()
{
    // Choose the prize first: if that throws, the dialog can still be closed.
    const auto prize = ChoosePrize();
    _isGivingPrize = true;
    _analytics->TrackClickBonusWordsTakeEvent();
    _getButton->GetNode().SetActive(false);
    _effect->SetActive(false);
    _chestIcon->SetPicture(_chestIcon->PictureName() + "-open");
    RewardScreenController& screen = _chests->GetRewardScreenInSequence<ChestRewardContentScreenView>(
        prize, CurrencySourceType::Core, RewardedPlacements::RewardChestInBonusWords);
    screen.OnHide.Add(this, &BonusWordsDialogController::OnRewardScreenHidden);
    screen.ShowScreen(
        _chestIcon->GetNode().WorldCenter(), CurrencySourceType::Core, CurrencyMonetizationType::Free, true, {});
    _bonusWords->OnPrizeReceived();
}

// The last chest of a sequence holds a different prize from the others.
std::shared_ptr<RewardChestConfigProxy> BonusWordsDialogController::ChoosePrize() const
{
    const bool isMain = _chests->IsRewardChestInSequenceMain();
    const RewardChestConfig& prize = isMain ? _bonusWords->RewardPrizeConfig() : _bonusWords->InAppPrizeConfig();
    const auto mechanic =
        isMain ? ResourceBalanceMechanicType::BonusWordsRewarded : ResourceBalanceMechanicType::BonusWordsInApp;
    const auto rebalanced = _rebalancer->RebalanceReward(mechanic, prize);
    return rebalanced ? rebalanced : _chests->CreateChest(prize);
}

void BonusWordsDialogController::OnRewardScreenHidden()
{
    _isGivingPrize = false;
    CloseDialog();
}
