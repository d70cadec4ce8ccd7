#include "app/developer/cheats/CheatPages.h"

#include "base/text/Format.h"
#include "game/notifications/NotificationsConfig.h"
#include "game/notifications/NotificationsHelper.h"
#include "game/notifications/NotificationsLogger.h"
#include "game/notifications/NotificationsManager.h"
#include "game/notifications/NotificationsPlayerSettings.h"

class NotificationsCheatPanel : public CheatsView<
                                    NotificationsRemoteConfig, INotificationsManager, NotificationsLogger,
                                    NotificationsHelper, NotificationsPlayerSettings>
{
public:
    void Initialize() override
    {
        bool& isLogging = Use<NotificationsLogger>().IsEnabled;
        Rows().Switch("Log", "Log what is planned", isLogging, [&isLogging](bool isOn) { isLogging = isOn; });
        _ids = Rows().Choice("Id", "Reminder");
        _minutes = Rows().Integer(
            "Minutes", "Show it in minutes", {.Min = INT_MIN / 60, .Max = INT_MAX / 60},
            [this](int minutes) { Show(minutes * 60); });
        _intervals = Rows().Choice("Interval", "Slot");
        Rows().Action("Update", "Plan this slot anew", "Update", [this] { UpdateSlot(); });
        Rows().Action(
            "UpdateAll", "Plan every slot anew", "Update all",
            [this] { Use<INotificationsManager>().UpdateScheduleAll(); });
        _version = Use<NotificationsRemoteConfig>().Version();
        Use<NotificationsRemoteConfig>().OnRemoteConfigLoadedEvent.Add(this, &NotificationsCheatPanel::OnConfigLoaded);
    }

    void Setup() override
    {
        _ids->SetOptions(Use<NotificationsRemoteConfig>().GetConfigData().Notifications.Keys());
        std::vector<std::string> slots;
        for (const NotificationIntervalType type : NotificationsHelper::GetIntervalTypes())
            slots.push_back(NotificationsHelper::ConvertEnumTypeToStringType(type));
        _intervals->SetOptions(slots);
        _minutes->SetText("0");
    }

private:
    void OnConfigLoaded(const NotificationsConfig&, const std::optional<JsonConfigVersion>& version)
    {
        if (version <= _version)
            return;
        _version = version;
        Setup();
    }

    void Show(int seconds)
    {
        const std::string id = _ids->ChosenText();
        Use<INotificationsManager>().SetNotification(id, NotificationIntervalType::None, seconds);
        const TimeSpan time = Use<NotificationsHelper>().GetNotificationDate(seconds).TimeOfDay();
        Use<NotificationsPlayerSettings>().RegisterAnalyticsInfo(
            {.NotificationId = id, .ScheduledTime = FormatValue(time, "")});
        Use<NotificationsPlayerSettings>().SaveAnalyticsInfo();
    }

    void UpdateSlot()
    {
        if (const auto slot = NotificationsHelper::TryConvertStringTypeToEnumType(_intervals->ChosenText()))
            Use<INotificationsManager>().UpdateSchedule({*slot});
    }

    Ref<Dropdown> _ids;
    Ref<InputField> _minutes;
    Ref<Dropdown> _intervals;
    std::optional<JsonConfigVersion> _version;
};

void AddRemindersCheats(CheatDialogPage& page)
{
    page.AddView<NotificationsCheatPanel>("Reminders");
}
