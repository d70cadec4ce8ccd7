#pragma once

#include "game/notifications/NotificationAnalyticsInfo.h"
#include "kit/player/Saved.h"

// What the game remembers of the reminders that it has planned.
class NotificationsPlayerSettings : public BasePlayerSettings
{
public:
    using AnalyticsInfos = OrderedMap<NotificationIntervalType, NotificationAnalyticsInfo>;

    using BasePlayerSettings::BasePlayerSettings;

    AnalyticsInfos GetAnalyticsInfo() const { return _analyticsInfo; }

private:
    Saved<AnalyticsInfos> _analyticsInfo{this, "_NotificationsAnalyticsInfo"};
};
