#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

class HideableCoinsCountView;
class InputController;
class MoneyBoxDialogView;

// Shows in the dialog that the money box was bought or that its time is over, then closes the dialog.
class MoneyBoxDialogAnimator : public Component
{
public:
    MoneyBoxDialogAnimator(MoneyBoxDialogView& view, HideableCoinsCountView& coins);

    void Setup();
    bool IsPlaying() const { return _playing.IsPlaying(); }

    // The coins are credited already.
    void PlayCompleteAnimation(int storedCoins);
    void PlayResetAnimation();

private:
    void OnCompleted();
    void CloseDialog();

    Service<InputController> _input;
    Ref<MoneyBoxDialogView> _dialogView;
    Ref<HideableCoinsCountView> _coinCountView;
    Tween _playing;
};
