#include "game/notifications/NotificationsHelper.h"

#include "base/dates/TimeZone.h"
#include "game/notifications/NotificationsPlayerSettings.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

namespace
{
// How many days from today a slot is, indexed by the slot's number divided by 100.
constexpr int NotificationBaseIntervalMap[] = {0, 0, 1, 2, 3, 5, 7, 10, 14, 21, 28};

int WholeSecondsOf(TimeSpan span)
{
    return int(std::clamp<int64_t>(span.Ticks / TimeSpan::TicksPerSecond, INT32_MIN, INT32_MAX));
}
}

std::optional<int> NotificationsHelper::TryGetIntervalByShowTime(const std::string& showTime)
{
    const std::optional<TimeSpan> time = ParseTimeSpan(showTime);
    return time ? std::optional(WholeSecondsOf(*time)) : std::nullopt;
}

int NotificationsHelper::GetIntervalFromNotificationDate() const
{
    return WholeSecondsOf(_time.Now() - _settings.CurrentNotificationDate.Get());
}

int NotificationsHelper::GetIntervalFromTimeOfDay() const
{
    return WholeSecondsOf(_time.Now().TimeOfDay());
}

std::optional<int> NotificationsHelper::TryGetIntervalFromStartDay(
    NotificationShowTimeType type, const std::string& showLockTime, bool isFirstSession) const
{
    switch (type)
    {
    case NotificationShowTimeType::Default:
        return TryGetIntervalByShowTime(showLockTime);
    case NotificationShowTimeType::First:
        return isFirstSession ? std::optional(GetIntervalFromNotificationDate()) : std::nullopt;
    case NotificationShowTimeType::Last:
        return GetIntervalFromTimeOfDay();
    }
    return std::nullopt;
}

int NotificationsHelper::GetNotificationInterval(NotificationIntervalType type, int intervalFromStartDay) const
{
    const DateTime now = _time.Now();
    const DateTime day =
        now.Date().AddDays(NotificationBaseIntervalMap[int(ToEnum<NotificationIntervalType>(int(type))) / 100]);
    return WholeSecondsOf(TimeSpan::FromSeconds(double(intervalFromStartDay) + WholeSecondsOf(day - now)));
}

DateTime NotificationsHelper::GetNotificationDate(int interval) const
{
    return _time.Now() + TimeSpan::FromSeconds(interval);
}

DateTime NotificationsHelper::GetDelayDate(int firstShowDelayHours) const
{
    return _player.InstallDateTime().AddHours(firstShowDelayHours).ToLocal(DeviceTimeZone());
}

std::optional<int> NotificationsHelper::TryGetInterval(
    NotificationIntervalType type, int intervalFromStartDay, int firstShowDelay) const
{
    const int interval = GetNotificationInterval(type, intervalFromStartDay);
    const bool isAhead = interval > 0 && GetNotificationDate(interval) > GetDelayDate(firstShowDelay);
    return isAhead ? std::optional(interval) : std::nullopt;
}
