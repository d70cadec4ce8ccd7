#include "game/store/buttons/PurchasingViewAnimatorInfo.h"

#include "game/store/buttons/PurchaseButtonController.h"

Sequence PurchasingButtonRewardedAnimator::PlayPurchaseCompleteAnimation()
{
    auto* button = Find<PurchaseButtonController>();
    button->SetUpdateStateLocked(true);
    // Blocks taps without switching the button off, which would turn it grey.
    GetNode().SetTouchable(false);

    const auto showProgress = [](PurchaseButtonController& self)
    {
        self.SetUpdateStateLocked(false);
        self.UpdateState();
    };
    const auto release = [](PurchaseButtonController& self)
    {
        self.SetUpdateStateLocked(false);
        self.GetNode().SetScale(1);
        self.GetNode().SetTouchable(true);
    };
    Sequence sequence;
    sequence.Append(Tween::Scale(this, ScaleValue, ScaleTime).SetEase(Ease::InQuad))
        .AppendCallback(button, showProgress)
        .AppendInterval(0.25f)
        .Append(Tween::Scale(this, 1, ScaleTime).SetEase(Ease::OutQuad))
        .OnKill(button, release);
    return sequence;
}
