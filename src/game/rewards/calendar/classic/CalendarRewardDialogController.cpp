#include "game/rewards/calendar/classic/CalendarRewardDialogController.h"

#include "engine/frame/Wait.h"
#include "game/account/save/UnsavedProgress.h"
#include "game/advertising/rewarded/RewardVideoButton.h"
#include "game/analytics/AppAnalytics.h"
#include "game/rewards/calendar/CalendarLooks.h"
#include "game/rewards/calendar/CalendarRewardController.h"
#include "game/rewards/calendar/classic/CalendarRewardConfirmationView.h"
#include "game/rewards/calendar/classic/DialogElementsController.h"
#include "game/screens/router/GameRouterController.h"
#include "game/screens/scenery/SceneryPart.h"
#include "kit/dialogs/AddDialog.h"

namespace
{
constexpr SceneryPart CalendarDawn[] = {
    {"scenes/sky-dawn", {0, 0, 1080, 1600}, {0, 0}, {1, 1}},
    {"scenes/sun-glow", {140, 1120, 800, 800}, {0.5f, 1}, {0.5f, 1}},
    {"scenes/cloud-1", {-30, 200, 240, 130}, {0, 0.2f}, {0, 0.2f}, 0.8f},
    {"scenes/cloud-2", {820, 216, 216, 90}, {1, 0.2f}, {1, 0.2f}, 0.8f},
    {"scenes/sea-dawn", {0, 1520, 1080, 400}, {0, 1}, {1, 1}},
};
}

CalendarRewardDialogController& CalendarRewardDialogController::Build(Node& parent)
{
    using Self = CalendarRewardDialogController;
    auto& dialog =
        AddDialog<Self>(parent, {.Title = "CalendarReward.Title", .Height = 1192, .ClosesOnBackgroundClick = false});
    dialog.Find<DialogAnimator>()->SetSliding(false);

    Node& panel = dialog.Panel();
    Node& dawn = panel.Parent()->AddNode("Scenery");
    AddSceneryParts(dawn, CalendarDawn);
    dawn.SetCachedAsPicture(true);
    dawn.MoveToBack();

    dialog._elements =
        DialogElementsController::Build(panel, Place::Top(CalendarWeekSize, 212), AddGoodsCounters(dialog));
    dialog._elements->OnCollectableItemClick.Add(&dialog, &Self::OnCollectableItemClick);

    auto& offer = CalendarRewardConfirmationView::Build(panel, Place::Fill(40, 188, 40, 48));
    offer.ContinueButton().OnClick.Add(&dialog, &Self::OnContinueClick);
    offer.VideoButton().OnVideoStart.Add(&dialog, [](Self& self) { self._isRewardedShown = true; });
    offer.VideoButton().OnComplete.Add(&dialog, [](Self& self) { self.DeliverAndAnimateReward(true); });
    dialog._confirmation = offer;
    return dialog;
}

void CalendarRewardDialogController::Construct()
{
    _calendar->OnCalendarRewardUpdated.Add(this, &CalendarRewardDialogController::OnCalendarRewardUpdated);
}

bool CalendarRewardDialogController::IsCancelable() const
{
    return !_isCollecting && !_settings->CanBeShown();
}

void CalendarRewardDialogController::OnSetup()
{
    _isCollecting = false;
    OnCalendarRewardUpdated();
}

// The gift of a new day can be collected without reopening the dialog.
void CalendarRewardDialogController::OnCalendarRewardUpdated()
{
    if (_isCollecting || !IsInUse())
        return;
    _isRewardedShown = false;
    ShowConfirmation(false);
    SetInteractableButtons(true);
    _elements->UpdateElements();
}

void CalendarRewardDialogController::ShowDialog(Callback<> onComplete)
{
    BaseDialogController::ShowDialog(std::move(onComplete));
    _analytics->TrackCalendarRewardScreenOpenEvent();
}

void CalendarRewardDialogController::OnDialogAnimationComplete()
{
    if (IsOpened())
        _router->SetCurrentRouterElementVisible(false);
}

void CalendarRewardDialogController::CloseDialogByManager(Callback<> onComplete)
{
    _router->SetCurrentRouterElementVisible(true);
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}

void CalendarRewardDialogController::OnCollectableItemClick()
{
    if (_isCollecting || !_settings->CanBeShown())
        return;
    CollectReward();
    _analytics->TrackCalendarRewardScreenTakeEvent("area");
}

void CalendarRewardDialogController::OnCloseButtonClicked()
{
    if (_settings->CanBeShown())
        CollectReward();
    else
        CloseDialog();
    _analytics->TrackCalendarRewardScreenClickExitEvent();
}

void CalendarRewardDialogController::CollectReward()
{
    SetInteractableButtons(false);
    if (!CalendarBonusLogic::NeedShowBonusDialog(*_settings))
    {
        DeliverAndAnimateReward(false);
        return;
    }
    _confirmation->OnSetup(
        _settings->DayReward(_settings->CurrentDay()), CalendarBonusLogic::GetBonusMultiplier(*_settings));
    ShowConfirmation(true);
}

void CalendarRewardDialogController::ShowConfirmation(bool isShown)
{
    _elements->GetNode().SetActive(!isShown);
    _confirmation->GetNode().SetActive(isShown);
    SetCloseButtonsVisible(!isShown);
}

void CalendarRewardDialogController::OnContinueClick()
{
    if (!_isRewardedShown)
        CalendarBonusLogic::OnBonusRefused(*_settings);
    DeliverAndAnimateReward(_isRewardedShown);
}

Task<> CalendarRewardDialogController::DeliverAndAnimateReward(bool withBonus)
{
    // A video may report its reward after the player has already continued.
    if (!IsOpened() || _isCollecting || !_settings->CanBeShown())
        co_return;

    // Must be read first, because collecting the gift with the bonus resets it.
    const int multiplier = withBonus ? CalendarBonusLogic::GetBonusMultiplier(*_settings) : 1;
    _isCollecting = true;
    _unsaved->CreditDailyGift([&] { _calendar->CollectReward(withBonus); });

    ShowConfirmation(false);
    co_await _elements->CollectCurrentReward(multiplier).Wait(InUseToken());
    _isCollecting = false;
    // A new day has begun during the animation.
    if (_settings->CanBeShown())
        co_return OnCalendarRewardUpdated();
    co_await Wait::Seconds(1, InUseToken());
    CloseDialog();
}
