#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/store/buttons/ComponentStateSwitchers.h"

class Button;
class Label;
class MoneyBoxCoinsView;
class MoneyBoxController;
class MoneyBoxImagesView;
class MoneyBoxProgressView;
class MoneyBoxTimerView;
class PurchaseButtonController;
struct MoneyBoxViewState;

// The content of the money box dialog. Until the box can be opened, the button only closes the dialog.
class MoneyBoxDialogView : public Component, public IPurchasingComponentStateSwitcher
{
public:
    static MoneyBoxDialogView& Build(Node& panel);

    PurchaseButtonController& PurchasingButton() const { return *_purchasingButton; }
    Button& OkButton() const { return *_okButton; }
    // Where the coins start their flight, in the world.
    Vec2 CoinsStart() const;

    void Setup();
    void SwitchMode(bool isRewardedMode) override;
    void SetInteractable(bool isInteractable);

    Sequence PlayCompleteAnimation();
    Sequence PlayResetAnimation();

private:
    void UpdatePanels();
    void UpdateText();
    void UpdateButtons();

    Service<const MoneyBoxController> _controller;
    const MoneyBoxViewState* _viewState = nullptr;
    bool _isRewardedMode = false;
    Ref<MoneyBoxCoinsView> _coinsView;
    Ref<MoneyBoxImagesView> _imagesView;
    Ref<MoneyBoxTimerView> _timerView;
    Ref<MoneyBoxProgressView> _progressView;
    Ref<Label> _informationText;
    Ref<Node> _purchasingButtonPanel;
    Ref<PurchaseButtonController> _purchasingButton;
    Ref<Label> _stickerText;
    Ref<Button> _okButton;
};
