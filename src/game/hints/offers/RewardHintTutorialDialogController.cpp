#include "game/hints/offers/RewardHintTutorialDialogController.h"

#include "game/advertising/rewarded/AddVideoButton.h"
#include "game/analytics/AppAnalytics.h"
#include "game/hints/offers/HintOfferLayout.h"
#include "kit/widgets/Shapes.h"

RewardHintTutorialDialogController& RewardHintTutorialDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<RewardHintTutorialDialogController>(
        parent, {.Title = "Hint.Rewarded.Title", .Height = HintOfferLayout::Height, .ClosesOnBackgroundClick = false});
    const auto gift =
        HintOfferLayout::AddGift(dialog.Panel(), "icons/hint-seahorse", "Common.Free", "Hint.Rewarded.Text");
    dialog._picture = gift.Picture;
    dialog._amount = gift.Amount;
    dialog._text = gift.Text;

    AddVideoButton(dialog.Panel(), HintOfferLayout::ButtonPlace(), "Reward.Bonus.Watch", {.Name = "VideoButton"})
        .OnClick.Add(&dialog, &RewardHintTutorialDialogController::OnGetButtonClick);
    return dialog;
}

void RewardHintTutorialDialogController::ShowGift(std::string picture, int coinsCount)
{
    _picture->SetPicture(std::move(picture));
    SetText(*_amount, coinsCount > 0 ? Phrase(Format("+{0}", coinsCount)) : Phrase("Common.Free"));
    SetText(*_text, coinsCount > 0 ? "Hint.NoMoney.Coins.Text" : "Hint.Rewarded.Text");
}

void RewardHintTutorialDialogController::OnSetup()
{
    BaseDialogController::OnSetup();
    _analytics->TrackEventRewardedHintTutorialOpen();
}

void RewardHintTutorialDialogController::OnGetButtonClick()
{
    _analytics->TrackEventRewardedHintTutorialGetHint();
    OnClosed.Add(std::exchange(_onGetButtonClick, {}));
    CloseDialog();
}

void RewardHintTutorialDialogController::OnCloseButtonClicked()
{
    _analytics->TrackEventRewardedHintTutorialExit();
    CloseDialog();
}
