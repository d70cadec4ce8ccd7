#pragma once

#include "base/dates/DateTime.h"
#include "game/notifications/NotificationAnalyticsInfo.h"
#include "kit/player/Saved.h"

#include <algorithm>

// What the game remembers of the reminders that it has planned.
class NotificationsPlayerSettings : public BasePlayerSettings
{
public:
    using AnalyticsInfos = OrderedMap<NotificationIntervalType, NotificationAnalyticsInfo>;

    using BasePlayerSettings::BasePlayerSettings;

    // Midnight of the last day on which NotificationSessionTracker counted a first session.
    Saved<DateTime> CurrentNotificationDate{this, "_CurrentNotificationDate"};

    // The reminders whose gift the player has not collected yet. AddUncollectedGift returns only when the gift is saved
    // on disk.
    std::vector<std::string> UncollectedGifts() const { return _uncollectedGifts; }
    void AddUncollectedGift(const std::string& notificationId)
    {
        std::vector<std::string> gifts = _uncollectedGifts;
        if (std::ranges::find(gifts, notificationId) == gifts.end())
            gifts.push_back(notificationId);
        _uncollectedGifts = gifts;
        _preferences.Flush();
        _preferences.WaitForDisk();
    }
    // Called together with crediting the gift, so that both are saved at once; also if the gift no longer exists.
    void RemoveUncollectedGift(const std::string& notificationId)
    {
        std::vector<std::string> gifts = _uncollectedGifts;
        if (std::erase(gifts, notificationId) > 0)
            _uncollectedGifts = gifts;
    }

    AnalyticsInfos GetAnalyticsInfo() const { return _changedInfo ? *_changedInfo : _analyticsInfo.Get(); }

    // Changes stay in memory until SaveAnalyticsInfo.
    void RegisterAnalyticsInfo(const NotificationAnalyticsInfo& info) { EditableInfo().Set(info.IntervalType, info); }
    void ResetAnalyticsInfo(NotificationIntervalType intervalType)
    {
        if (GetAnalyticsInfo().Contains(intervalType))
            EditableInfo().Remove(intervalType);
    }
    void SaveAnalyticsInfo()
    {
        if (const auto changed = std::exchange(_changedInfo, std::nullopt))
            _analyticsInfo = *changed;
    }

private:
    AnalyticsInfos& EditableInfo() { return _changedInfo ? *_changedInfo : _changedInfo.emplace(_analyticsInfo.Get()); }

    Saved<std::vector<std::string>> _uncollectedGifts{this, "_NotificationOwedGifts"};
    Saved<AnalyticsInfos> _analyticsInfo{this, "_NotificationsAnalyticsInfo"};
    std::optional<AnalyticsInfos> _changedInfo;
};
