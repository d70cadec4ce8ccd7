#pragma once

#include "engine/tweens/Tween.h"
#include "game/rewards/inventory/GoodsCounters.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class CalendarMonthProgressController;
class CalendarNewDialogView;
class CalendarRewardController;
class CalendarRewardPlayerSettings;
class UnsavedProgress;

// The newer dialog of the login calendar. Opening it credits today's gift and counts the day for the month; a tap
// anywhere shows the gift flying to the counters, then closes the dialog.
class CalendarNewDialogController : public BaseDialogController
{
public:
    static CalendarNewDialogController& Build(Node& parent);
    void Construct();

    bool IsCancelable() const override { return _isRewardCollected; }
    void OnSetup() override;

protected:
    void OnDialogAnimationComplete() override;
    void OnCloseButtonClicked() override { OnAreaClick(); }
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void OnCalendarRewardUpdated();
    void CreditGift();
    void SetButtonsInteractable(bool areInteractable);
    void OnButtonClick() { GetButtonClicked("button"); }
    void OnAreaClick() { GetButtonClicked("area"); }
    void GetButtonClicked(const std::string& placement);
    void OnGiftShown();

    Service<CalendarRewardController> _calendar;
    Service<CalendarRewardPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
    Service<UnsavedProgress> _unsaved;

    Ref<CalendarMonthProgressController> _month;
    Ref<CalendarNewDialogView> _view;
    Ref<Button> _getButton;
    GoodsCounters _counters;
    Tween _collecting;
    // The gift of the day that is shown has been credited.
    bool _isGiftCredited = false;
    // The player has seen today's reward arrive.
    bool _isRewardCollected = false;
};
