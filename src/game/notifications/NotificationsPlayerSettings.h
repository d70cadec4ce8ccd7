#pragma once

#include "base/dates/DateTime.h"
#include "game/notifications/NotificationAnalyticsInfo.h"
#include "kit/player/Saved.h"

// What the game remembers of the reminders that it has planned.
class NotificationsPlayerSettings : public BasePlayerSettings
{
public:
    using AnalyticsInfos = OrderedMap<NotificationIntervalType, NotificationAnalyticsInfo>;

    using BasePlayerSettings::BasePlayerSettings;

    // Midnight of the day of the last first session.
    Saved<DateTime> CurrentNotificationDate{this, "_CurrentNotificationDate"};

    AnalyticsInfos GetAnalyticsInfo() const { return _changedInfo ? *_changedInfo : _analyticsInfo.Get(); }

    // Both stay in memory until they are saved.
    void RegisterAnalyticsInfo(const NotificationAnalyticsInfo& info) { Change().Set(info.IntervalType, info); }
    void ResetAnalyticsInfo(NotificationIntervalType intervalType)
    {
        if (GetAnalyticsInfo().Contains(intervalType))
            Change().Remove(intervalType);
    }
    void SaveAnalyticsInfo()
    {
        if (const auto changed = std::exchange(_changedInfo, std::nullopt))
            _analyticsInfo = *changed;
    }

private:
    AnalyticsInfos& Change() { return _changedInfo ? *_changedInfo : _changedInfo.emplace(_analyticsInfo.Get()); }

    Saved<AnalyticsInfos> _analyticsInfo{this, "_NotificationsAnalyticsInfo"};
    std::optional<AnalyticsInfos> _changedInfo;
};
