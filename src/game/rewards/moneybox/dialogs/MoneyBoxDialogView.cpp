#include "game/rewards/moneybox/dialogs/MoneyBoxDialogView.h"

#include "game/rewards/moneybox/dialogs/MoneyBoxPanels.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxViewConfigs.h"
#include "game/store/buttons/PurchaseButtonController.h"

#include <utility>

MoneyBoxDialogView& MoneyBoxDialogView::Build(Node& panel)
{
    auto& view = panel.Add<MoneyBoxDialogView>();
    view._imagesView = MoneyBoxImagesView::Build(panel, Place::Top({480, 480}, 184));
    view._coinsView = MoneyBoxCoinsView::Build(panel, Place::Top({}, 640));
    view._timerView = MoneyBoxTimerView::Build(panel, Place::TopLeft({272, 56}, 40, 196));
    view._progressView = MoneyBoxProgressView::Build(panel, Place::Top({744, 44}, 776));
    view._informationText = AddParagraph(panel, Place::Top({808, 208}, 900));

    constexpr Vec2 buttonSize{560, 144};
    Node& purchase = panel.AddNode("Purchase", Place::Bottom(buttonSize, 64));
    view._purchasingButtonPanel = purchase;
    view._purchasingButton = AddPurchaseButton(purchase, Place::Center(buttonSize));
    view._purchasingButton->SetRewardPlacement(RewardedPlacements::MoneyBox);
    view._purchasingButton->AddComponentStateSwitcher(view);
    Node& sticker = AddImage(purchase, Place::TopRight({160, 160}, -112, -32), "items/sticker").GetNode();
    sticker.SetName("Sticker");
    view._stickerText = AddLabel(sticker, Place::Fill(24, 0, 24, 0), Style::BarNumbers);

    view._okButton = AddButton(panel, Place::Bottom(buttonSize, 64), Ocean, "Common.Ok", {.Name = "OkButton"});
    return view;
}

Vec2 MoneyBoxDialogView::CoinsStart() const
{
    return _imagesView->GetNode().WorldCenter();
}

void MoneyBoxDialogView::Setup()
{
    _viewState = &MoneyBoxViewStatesConfig::GetViewStates(_controller->Info().State());
    UpdatePanels();
}

void MoneyBoxDialogView::SwitchMode(bool isRewardedMode)
{
    if (std::exchange(_isRewardedMode, isRewardedMode) != isRewardedMode && _viewState)
        UpdatePanels();
}

void MoneyBoxDialogView::UpdatePanels()
{
    _coinsView->GetNode().SetActive(!_controller->Info().IsEmpty());
    _coinsView->UpdateView(_controller->Info());
    _timerView->UpdateView(_controller->Info());
    _imagesView->UpdateView(_controller->Info(), _viewState->ImagesViewSettings);
    _progressView->UpdateView(_controller->Info());
    UpdateText();
    UpdateButtons();
}

void MoneyBoxDialogView::UpdateText()
{
    const MoneyBoxTextViewSettings& texts = _viewState->TextViewSettings;
    if (_isRewardedMode && texts.RewardedInformationTextKey)
        SetText(*_informationText, texts.RewardedInformationTextKey);
    else if (_controller->Info().TimerController)
        SetText(*_informationText, texts.DefaultInformationTextKey);
    else
        SetText(*_informationText, texts.NoTimerInformationTextKey);
}

void MoneyBoxDialogView::UpdateButtons()
{
    const bool isPurchaseEnabled = _controller->Info().IsCanTakeMoney() && _controller->Info().BundleConfig;
    _purchasingButtonPanel->SetActive(isPurchaseEnabled);
    _okButton->GetNode().SetActive(!isPurchaseEnabled);

    const MoneyBoxButtonViewSettings& button = _viewState->ButtonViewSettings;
    const int discount = button.HasDiscount ? _controller->DiscountPercentage() : 0;
    _stickerText->GetNode().Parent()->SetActive(discount > 0);
    SetText(*_stickerText, {button.DiscountLocalizationKey, discount});
}

void MoneyBoxDialogView::SetInteractable(bool isInteractable)
{
    _purchasingButton->SetInteractable(isInteractable);
    _okButton->SetInteractable(isInteractable);
}

Sequence MoneyBoxDialogView::PlayCompleteAnimation()
{
    constexpr float duration = 0.4f;
    return _coinsView->PlayCompleteAnimation(duration);
}

Sequence MoneyBoxDialogView::PlayResetAnimation()
{
    constexpr float duration = 1;
    Sequence sequence;
    return sequence.Append(_imagesView->PlayResetAnimation(_controller->Info(), duration))
        .Join(_progressView->PlayResetAnimation(_controller->Info(), duration))
        .Join(_coinsView->PlayResetAnimation(duration / 2));
}
