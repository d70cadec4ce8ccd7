#pragma once

#include "base/collections/OrderedMap.h"
#include "game/notifications/NotificationPlatform.h"

class CalendarRewardPlayerSettings;
class LocalizationUtils;
class PlayerSettings;

// Gathers what one layout of reminders shows.
class IAndroidNotificationConfigurator
{
public:
    virtual ~IAndroidNotificationConfigurator() = default;

    virtual std::string GetId() const = 0;
    // As a JSON text.
    virtual std::string GetViewData(const NotificationViewInfo& viewInfo) const = 0;
};

class AndroidNotificationConfiguratorFactory : public Object
{
public:
    explicit AndroidNotificationConfiguratorFactory(std::vector<IAndroidNotificationConfigurator*> configurators);

    // Null for a layout that does not exist.
    const IAndroidNotificationConfigurator* Find(const std::string& id) const;

private:
    OrderedMap<std::string, const IAndroidNotificationConfigurator*> _configurators;
};

// The layout with only a title and a message.
class AndroidNotificationBaseConfigurator : public Object, public IAndroidNotificationConfigurator
{
public:
    std::string GetId() const override { return "notification_base"; }
    std::string GetViewData(const NotificationViewInfo& viewInfo) const override;
};

// The layout that names the next day of the calendar, and until when its gift can be collected.
class AndroidNotificationCalendarResetConfigurator : public Object, public IAndroidNotificationConfigurator
{
public:
    AndroidNotificationCalendarResetConfigurator(
        const CalendarRewardPlayerSettings& calendar, const LocalizationUtils& texts)
        : _calendar(calendar),
          _texts(texts)
    {
    }

    std::string GetId() const override { return "notification_calendar_reset"; }
    std::string GetViewData(const NotificationViewInfo&) const override;

private:
    const CalendarRewardPlayerSettings& _calendar;
    const LocalizationUtils& _texts;
};

// The layout that shows the first letters of the words still missing in the current level.
class AndroidNotificationLevelHelpConfigurator : public Object, public IAndroidNotificationConfigurator
{
public:
    AndroidNotificationLevelHelpConfigurator(const PlayerSettings& player, const LocalizationUtils& texts)
        : _player(player),
          _texts(texts)
    {
    }

    std::string GetId() const override { return "notification_level_help"; }
    std::string GetViewData(const NotificationViewInfo&) const override;

private:
    std::vector<std::string> GetMaskedWords() const;

    const PlayerSettings& _player;
    const LocalizationUtils& _texts;
};
