#pragma once

#include "base/tasks/Task.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class CalendarRewardConfirmationView;
class CalendarRewardController;
class CalendarRewardPlayerSettings;
class DialogElementsController;
class GameRouterController;
class UnsavedProgress;

// The classic dialog of the login calendar, in front of a dawn sky. A tap on today's card or on the cross collects the
// gift; from the second day on, a video can multiply it.
class CalendarRewardDialogController : public BaseDialogController
{
public:
    static CalendarRewardDialogController& Build(Node& parent);

    void Construct();

    bool IsCancelable() const override;
    void OnSetup() override;

protected:
    void ShowDialog(Callback<> onComplete) override;
    void OnDialogAnimationComplete() override;
    void CloseDialogByManager(Callback<> onComplete) override;
    void OnCloseButtonClicked() override;

private:
    void OnCalendarRewardUpdated();
    void OnCollectableItemClick();
    void CollectReward();
    void ShowConfirmation(bool isShown);
    void OnContinueClick();
    Task<> DeliverAndAnimateReward(bool withBonus);

    Service<GameRouterController> _router;
    Service<CalendarRewardController> _calendar;
    Service<CalendarRewardPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
    Service<UnsavedProgress> _unsaved;

    Ref<DialogElementsController> _elements;
    Ref<CalendarRewardConfirmationView> _confirmation;
    bool _isCollecting = false;
    // A video counts as soon as it has started, even if the player does not watch it to the end.
    bool _isRewardedShown = false;
};
