#include "game/store/buttons/PurchaseButtonView.h"

#include "base/text/Format.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/controls/ButtonLook.h"
#include "kit/widgets/controls/Buttons.h"

void PurchaseButtonView::SetProgressLabel(Label& label, std::string key)
{
    _rewardedVideoProgressText = label;
    _progressFormat = std::move(key);
}

void PurchaseButtonView::SetPriceText(const std::string& currentPriceText, const std::string&, float)
{
    Find<ButtonLook>()->SetText(
        _priceFormat.empty() ? Phrase(currentPriceText) : Phrase::Key(_priceFormat, currentPriceText));
}

void PurchaseButtonView::SetRewardedProgress(int currentProgress, int maxProgress)
{
    const std::string count = Format(_rewardTextTemplate, currentProgress, maxProgress);
    if (Label* label = _rewardedVideoProgressText.Get())
        SetText(*label, _progressFormat.empty() ? Phrase(count) : Phrase::Key(_progressFormat, count));
    else
        Find<ButtonLook>()->SetText(maxProgress > 1 ? Phrase(count) : Phrase::Key("Store.Watch"));
}

void PurchaseButtonView::SwitchMode(bool isRewarded)
{
    // The kind must be set while the button is on: one that is switched off would later restore its old colours.
    Button& button = *Find<Button>();
    const bool isInteractable = button.IsInteractable();
    button.SetInteractable(true);
    Find<ButtonLook>()->SetLooksDisabled(false);
    Find<ButtonLook>()->SetPicture(isRewarded ? "glyphs/video" : "");
    SetButtonKind(button, isRewarded ? Violet : Coral);
    button.SetInteractable(isInteractable);
}

void PurchaseButtonStateSwitcher::SwitchInteractable(bool isInteractable)
{
    Find<ButtonLook>()->SetLooksDisabled(!isInteractable);
}
