#pragma once

#include "base/dates/DateTime.h"
#include "game/notifications/NotificationIntervalType.h"
#include "game/notifications/NotificationsConfig.h"

class MyDtTime;
class NotificationsPlayerSettings;
class PlayerSettings;

// Works out when a reminder is due. All times are local, all intervals whole seconds.
class NotificationsHelper : public Object
{
public:
    NotificationsHelper(const MyDtTime& time, const PlayerSettings& player, const NotificationsPlayerSettings& settings)
        : _time(time),
          _player(player),
          _settings(settings)
    {
    }

    static std::vector<NotificationIntervalType> GetIntervalTypes() { return EnumValues<NotificationIntervalType>(); }
    static std::optional<NotificationIntervalType> TryConvertStringTypeToEnumType(std::string_view name)
    {
        return TryParseEnum<NotificationIntervalType>(name);
    }
    static std::string ConvertEnumTypeToStringType(NotificationIntervalType type) { return EnumName(type); }

    // The seconds from midnight to the reminder; empty if its show time cannot be determined.
    std::optional<int> TryGetIntervalFromStartDay(
        NotificationShowTimeType type, const std::string& showLockTime, bool isFirstSession) const;
    // The seconds from now to the reminder; empty if that time has passed or is too early for a new player.
    std::optional<int> TryGetInterval(
        NotificationIntervalType type, int intervalFromStartDay, int firstShowDelay) const;
    DateTime GetNotificationDate(int interval) const;

    static std::optional<int> TryGetIntervalByShowTime(const std::string& showTime);
    int GetIntervalFromNotificationDate() const;
    int GetIntervalFromTimeOfDay() const;
    int GetNotificationInterval(NotificationIntervalType type, int intervalFromStartDay) const;
    DateTime GetDelayDate(int firstShowDelayHours) const;

private:
    const MyDtTime& _time;
    const PlayerSettings& _player;
    const NotificationsPlayerSettings& _settings;
};
