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

// The classic dialog of the login calendar, in front of a dawn of its own. Today's card is taken by a tap on it or on
// the cross; from the second day on a video can multiply it.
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
    // A video that was begun counts, also when it was not watched to its end.
    bool _isRewardedShown = false;
};
