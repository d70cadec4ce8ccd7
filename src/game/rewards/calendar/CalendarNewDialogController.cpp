#include "game/rewards/calendar/CalendarNewDialogController.h"

#include "engine/controls/ClickArea.h"
#include "game/account/save/UnsavedProgress.h"
#include "game/analytics/AppAnalytics.h"
#include "game/rewards/calendar/CalendarLooks.h"
#include "game/rewards/calendar/CalendarMonthProgressController.h"
#include "game/rewards/calendar/CalendarNewDialogAnimator.h"
#include "game/rewards/calendar/CalendarNewDialogView.h"
#include "game/rewards/calendar/CalendarRewardController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/widgets/controls/Buttons.h"

CalendarNewDialogController& CalendarNewDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<CalendarNewDialogController, CalendarNewDialogAnimator>(
        parent, {.Title = "CalendarReward.Title", .Height = 1464, .ClosesOnBackgroundClick = false});
    // Taps count both on the panel and beside it.
    for (ClickArea* area : dialog.GetNode().FindAllInSubtree<ClickArea>())
        area->OnClick.Add(&dialog, &CalendarNewDialogController::OnAreaClick);

    Node& panel = dialog.Panel();
    dialog._month = CalendarMonthProgressController::Build(panel, Place::Top({CalendarWeekSize.X, 120}, 192));
    // Only the week begins again after a pause, not the month above it.
    AddLabel(panel, Place::TopRow(56, 360, 40, 40), Style::BelowCheer, "CalendarReward.Text", Colors::InkSoft);
    dialog._view = CalendarNewDialogView::Build(panel, Place::Top(CalendarWeekSize, 448));
    dialog._getButton =
        AddButton(panel, Place::Bottom({680, 136}, 48), Kelp, "Reward.Collect", {.Name = "CollectButton"});
    dialog._getButton->OnClick.Add(&dialog, &CalendarNewDialogController::OnButtonClick);
    dialog._counters = AddGoodsCounters(dialog);
    return dialog;
}

void CalendarNewDialogController::Construct()
{
    _calendar->OnCalendarRewardUpdated.Add(this, &CalendarNewDialogController::OnCalendarRewardUpdated);
}

void CalendarNewDialogController::OnSetup()
{
    SetButtonsInteractable(false);
    _isGiftCredited = _isRewardCollected = !_settings->CanBeShown();
    _getButton->Find<ButtonLook>()->SetText(_isRewardCollected ? "Common.Ok" : "Reward.Collect");
    _view->Setup(*_settings);
    _month->Setup(_settings->LongProgress(), _settings->LocalProgressConfig());
    _analytics->TrackCalendarRewardScreenOpenEvent();
}

void CalendarNewDialogController::OnDialogAnimationComplete()
{
    if (_isRewardCollected)
        SetButtonsInteractable(true);
    else
        _month->AnimateProgress().OnComplete(this, &CalendarNewDialogController::CreditGift);
}

// A new day may begin while the dialog is open. Without a fresh start, the player would mistake yesterday's gift for
// today's and leave without it.
void CalendarNewDialogController::OnCalendarRewardUpdated()
{
    if (!IsOpened() || !_isGiftCredited || !_settings->CanBeShown())
        return;
    _collecting.Complete();
    OnSetup();
    OnDialogAnimationComplete();
}

// The day's gift, the month and its chest are saved together.
void CalendarNewDialogController::CreditGift()
{
    // This is called twice when a new day begins while the dialog is still opening.
    if (std::exchange(_isGiftCredited, true))
        return;
    // The date or the player's progress may have changed since the dialog opened.
    _view->Setup(*_settings);
    _isRewardCollected = !_settings->CanBeShown();
    if (_isRewardCollected)
        return SetButtonsInteractable(true);

    const auto onShown = [](CalendarNewDialogController& self) { self.SetButtonsInteractable(true); };
    _unsaved->CreditDailyGift(
        [&]
        {
            const std::optional<int> target = _calendar->AddDayToMonth();
            _calendar->CollectReward(false);
            _month->CollectChest(target, {this, onShown});
        });
}

void CalendarNewDialogController::SetButtonsInteractable(bool areInteractable)
{
    _getButton->SetInteractable(areInteractable);
    SetInteractableButtons(areInteractable);
}

void CalendarNewDialogController::GetButtonClicked(const std::string& placement)
{
    if (!_getButton->IsInteractable())
        return;
    _analytics->TrackCalendarRewardScreenTakeEvent(placement);
    if (_isRewardCollected)
        return CloseDialog();

    SetButtonsInteractable(false);
    _collecting = _view->AnimateSwitchDay(_counters).AppendInterval(1).OnComplete(
        this, &CalendarNewDialogController::OnGiftShown);
}

void CalendarNewDialogController::OnGiftShown()
{
    // If a new day has begun meanwhile, the dialog stays open for its gift.
    _isRewardCollected = !_settings->CanBeShown();
    CloseDialog();
}

void CalendarNewDialogController::CloseDialogByManager(Callback<> onComplete)
{
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
    _analytics->TrackCalendarRewardScreenCloseEvent();
}
