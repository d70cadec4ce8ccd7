#pragma once

#include "game/cove/MainMenuDialogsRemoteConfig.h"

class CalendarRewardPlayerSettings;
class CustomDialogPlacementController;
class DailyLevelPlayerSettings;
class DialogsManager;
class EventMachineController;
class GameElements;
class MoneyBoxController;
class MyDtTime;
class NotificationAppLaunchHandler;
class PromotionsDialogPlacementController;
class SoftLaunchController;

// Opens the dialogs that may greet the player on the main menu. Each function does nothing when its dialog is not due.
class MainMenuDialogOpener : public Object
{
public:
    MainMenuDialogOpener(
        DialogsManager& dialogs, NotificationAppLaunchHandler& notifications, CalendarRewardPlayerSettings& calendar,
        const SoftLaunchController& gates, PromotionsDialogPlacementController& promotions,
        CustomDialogPlacementController& customDialogs, MoneyBoxController& moneyBox, EventMachineController& events,
        DailyLevelPlayerSettings& dailyLevels, const GameElements& elements, const MyDtTime& time);

    void ShowOpenByNotificationDialog();
    void ShowCalendarRewardDialog();
    void ShowPromotionDialog();
    void ShowCustomDialog();
    void ShowPiggyBankDialog();
    // At most once a month.
    void ShowRuvuvovodUpdateDialog();
    // Opens when the regatta has ended and the player has not seen the result.
    void ShowFakeContestDialog();

    // Null for types without a dialog here.
    using OpenFunction = void (MainMenuDialogOpener::*)();
    static OpenFunction FindOpenFunction(MainMenuDialogType type);

private:
    DialogsManager& _dialogs;
    NotificationAppLaunchHandler& _notifications;
    CalendarRewardPlayerSettings& _calendar;
    const SoftLaunchController& _gates;
    PromotionsDialogPlacementController& _promotions;
    CustomDialogPlacementController& _customDialogs;
    MoneyBoxController& _moneyBox;
    EventMachineController& _events;
    DailyLevelPlayerSettings& _dailyLevels;
    const GameElements& _elements;
    const MyDtTime& _time;
};
