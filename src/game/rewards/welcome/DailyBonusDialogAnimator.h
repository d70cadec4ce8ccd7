#pragma once

#include "kit/dialogs/BaseDialogAnimator.h"

class Graphic;

// For a dialog with a slot machine: first the machine grows, then its timer and buttons appear. There is none yet.
class DailyBonusDialogAnimator : public BaseDialogAnimator
{
public:
    struct Parts
    {
        Ref<Graphic> Background;
        Ref<Node> Content;
        Ref<Node> SlotMachine;
        Ref<Node> TimerPanel;
        Ref<Node> Buttons;
    };

    explicit DailyBonusDialogAnimator(Parts parts) : _parts(std::move(parts)) {}

    void Setup() override { ResetToDefault(); }
    void PlayShowAnimation(Callback<> onComplete) override;
    void PlayCloseAnimation(Callback<> onComplete) override;

    // The dialog cannot be touched while its buttons are hidden.
    void ShowPanels();
    void HideSpinButtons();
    void HideSpinButtonsImmediately();
    void DisableTimerPanel() { _parts.TimerPanel->SetOpacity(0); }
    void ResetToDefault();

private:
    Parts _parts;
};
