#pragma once

#include "game/notifications/NotificationsPlayerSettings.h"
#include "game/progress/DailySessionCounterService.h"

// Knows whether this run counts as a first session, for reminders with the show time First. It counts only if the date
// changes without a new local day: when just the UTC date is new, or the clock was set back.
class NotificationSessionTracker : public Object, public IInitializable
{
public:
    NotificationSessionTracker(
        DailySessionCounterService& sessions, NotificationsPlayerSettings& settings, const MyDtTime& time)
        : _sessions(sessions),
          _settings(settings),
          _time(time)
    {
    }

    void Initialize() override { _sessions.OnDateChanged.Add(this, &NotificationSessionTracker::OnDateChanged); }
    bool IsFirstSession() const { return _isFirstSession; }

private:
    void OnDateChanged(int days, int /*daysUtc*/)
    {
        if (days > 0)
            return;
        _settings.CurrentNotificationDate = _time.Now().Date();
        _isFirstSession = true;
    }

    DailySessionCounterService& _sessions;
    NotificationsPlayerSettings& _settings;
    const MyDtTime& _time;
    bool _isFirstSession = false;
};
