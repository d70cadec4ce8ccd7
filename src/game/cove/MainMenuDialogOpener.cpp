#include "game/cove/MainMenuDialogOpener.h"

#include "base/dates/DateTimeExtension.h"
#include "game/daily/collections/RuvuvovodUpdateDialogController.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/events/contest/dialog/FakeContestDialogController.h"
#include "game/events/machine/EventMachineController.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/notifications/NotificationAppLaunchHandler.h"
#include "game/placements/CustomDialogPlacementController.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "game/rewards/calendar/CalendarRewardView.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogController.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/time/MyDtTime.h"

MainMenuDialogOpener::MainMenuDialogOpener(
    DialogsManager& dialogs, NotificationAppLaunchHandler& notifications, CalendarRewardPlayerSettings& calendar,
    const SoftLaunchController& gates, PromotionsDialogPlacementController& promotions,
    CustomDialogPlacementController& customDialogs, MoneyBoxController& moneyBox, EventMachineController& events,
    DailyLevelPlayerSettings& dailyLevels, const GameElements& elements, const MyDtTime& time)
    : _dialogs(dialogs),
      _notifications(notifications),
      _calendar(calendar),
      _gates(gates),
      _promotions(promotions),
      _customDialogs(customDialogs),
      _moneyBox(moneyBox),
      _events(events),
      _dailyLevels(dailyLevels),
      _elements(elements),
      _time(time)
{
}

MainMenuDialogOpener::OpenFunction MainMenuDialogOpener::FindOpenFunction(MainMenuDialogType type)
{
    switch (type)
    {
    case MainMenuDialogType::Calendar:
        return &MainMenuDialogOpener::ShowCalendarRewardDialog;
    case MainMenuDialogType::Promotion:
        return &MainMenuDialogOpener::ShowPromotionDialog;
    case MainMenuDialogType::PiggyBank:
        return &MainMenuDialogOpener::ShowPiggyBankDialog;
    case MainMenuDialogType::RuvuvovodUpdate:
        return &MainMenuDialogOpener::ShowRuvuvovodUpdateDialog;
    case MainMenuDialogType::FakeContest:
        return &MainMenuDialogOpener::ShowFakeContestDialog;
    case MainMenuDialogType::CustomDialog:
        return &MainMenuDialogOpener::ShowCustomDialog;
    default:
        return nullptr;
    }
}

void MainMenuDialogOpener::ShowOpenByNotificationDialog()
{
    _notifications.GetOpenAppByNotificationDialog();
}

void MainMenuDialogOpener::ShowCalendarRewardDialog()
{
    if (_calendar.CanBeShown() && IsCalendarOn(_gates))
        ShowCalendarDialog(_dialogs, _gates);
}

void MainMenuDialogOpener::ShowPromotionDialog()
{
    _promotions.TriggerAndMemorizePlacement(DialogPlacementType::MainScreen);
}

void MainMenuDialogOpener::ShowCustomDialog()
{
    _customDialogs.TriggerAndMemorizePlacement(DialogPlacementType::MainScreen);
}

void MainMenuDialogOpener::ShowPiggyBankDialog()
{
    if (_elements.IsOpen(UnLockElementType::MoneyBox) && _moneyBox.Info().IsCanTakeMoney())
        _dialogs.ShowDialog<MoneyBoxDialogController>();
}

void MainMenuDialogOpener::ShowRuvuvovodUpdateDialog()
{
    const DateTime now = _time.Now();
    // A completed daily level that the calendar has not shown yet may still open a chest of the old month.
    if (!_elements.IsOpen(UnLockElementType::Ruvuvovod) || _dailyLevels.GetLastCompletedDailyLevel() ||
        DateTimeExtension::IsSameMonth(_dailyLevels.GetLastDateTime(now), now))
        return;
    _dailyLevels.SetLastDateTime(now);
    _dialogs.ShowDialog<RuvuvovodUpdateDialogController>().SetupDialog(RuvuvovodOpenPlace::MainMenu);
}

void MainMenuDialogOpener::ShowFakeContestDialog()
{
    const auto* contest = dynamic_cast<FakeContestEventController*>(_events.Controller(EventMechanicType::FakeContest));
    if (contest && contest->IsEventStarted() && contest->IsExpired() && !contest->IsFinalized())
        _dialogs.ShowDialog<FakeContestDialogController>();
}
