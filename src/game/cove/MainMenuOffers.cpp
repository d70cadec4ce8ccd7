#include "game/cove/MainMenuOffers.h"

#include "base/dates/DateTimeExtension.h"
#include "base/text/Format.h"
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

MainMenuOffers::MainMenuOffers(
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

MainMenuOffers::Offer MainMenuOffers::OfferOf(MainMenuDialogType type)
{
    switch (type)
    {
    case MainMenuDialogType::Calendar:
        return &MainMenuOffers::ShowCalendarRewardDialog;
    case MainMenuDialogType::Promotion:
        return &MainMenuOffers::ShowPromotionDialog;
    case MainMenuDialogType::PiggyBank:
        return &MainMenuOffers::ShowPiggyBankDialog;
    case MainMenuDialogType::RuvuvovodUpdate:
        return &MainMenuOffers::ShowRuvuvovodUpdateDialog;
    case MainMenuDialogType::FakeContest:
        return &MainMenuOffers::ShowFakeContestDialog;
    case MainMenuDialogType::CustomDialog:
        return &MainMenuOffers::ShowCustomDialog;
    default:
        return nullptr;
    }
}

BaseDialogController* MainMenuOffers::ShowOpenByNotificationDialog()
{
    return _notifications.GetOpenAppByNotificationDialog();
}

BaseDialogController* MainMenuOffers::ShowCalendarRewardDialog()
{
    return _calendar.CanBeShown() && IsCalendarOn(_gates) ? &ShowCalendarDialog(_dialogs, _gates) : nullptr;
}

BaseDialogController* MainMenuOffers::ShowPromotionDialog()
{
    return _promotions.TriggerAndMemorizePlacement(DialogPlacementType::MainScreen);
}

BaseDialogController* MainMenuOffers::ShowCustomDialog()
{
    return _customDialogs.TriggerAndMemorizePlacement(DialogPlacementType::MainScreen);
}

BaseDialogController* MainMenuOffers::ShowPiggyBankDialog()
{
    return _elements.IsOpen(UnLockElementType::MoneyBox) && _moneyBox.Info().IsCanTakeMoney()
               ? &_dialogs.ShowDialog<MoneyBoxDialogController>()
               : nullptr;
}

BaseDialogController* MainMenuOffers::ShowRuvuvovodUpdateDialog()
{
    const DateTime now = _time.Now();
    // While the calendar has yet to show the last level's stars, a chest of the old month may wait there.
    if (!_elements.IsOpen(UnLockElementType::Ruvuvovod) || _dailyLevels.GetLastCompletedDailyLevel() ||
        DateTimeExtension::IsSameMonth(_dailyLevels.GetLastDateTime(now), now))
        return nullptr;
    _dailyLevels.SetLastDateTime(now);
    auto& dialog = _dialogs.ShowDialog<RuvuvovodUpdateDialogController>();
    dialog.SetupDialog(RuvuvovodOpenPlace::MainMenu);
    return &dialog;
}

bool MainMenuOffers::IsFakeContestOver() const
{
    const auto* contest = dynamic_cast<FakeContestEventController*>(_events.Controller(EventMechanicType::FakeContest));
    return contest && contest->IsEventStarted() && contest->IsExpired() && !contest->IsFinalized();
}

BaseDialogController* MainMenuOffers::ShowFakeContestDialog()
{
    return IsFakeContestOver() ? &_dialogs.ShowDialog<FakeContestDialogController>() : nullptr;
}
