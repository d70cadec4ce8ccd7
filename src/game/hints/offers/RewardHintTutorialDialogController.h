#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class Image;
class Label;

// Before the very first video of a level's video button: tells what it will bring.
class RewardHintTutorialDialogController : public BaseDialogController
{
public:
    static RewardHintTutorialDialogController& Build(Node& parent);

    // The action runs after the player has tapped the dialog's button and the dialog has closed.
    void SetGetAction(Callback<> onGetButtonClick) { _onGetButtonClick = std::move(onGetButtonClick); }
    // A coinsCount of 0 means that the gift is a helper.
    void ShowGift(std::string picture, int coinsCount);

    void OnSetup() override;

protected:
    void OnCloseButtonClicked() override;

private:
    void OnGetButtonClick();

    Service<AppAnalytics> _analytics;
    Ref<Image> _picture;
    Ref<Label> _amount;
    Ref<Label> _text;
    Callback<> _onGetButtonClick;
};
