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

    // The reminders whose gift the player has not collected yet. OweGift returns only when the gift is saved on disk.
    std::vector<std::string> OwedGifts() const { return _owedGifts; }
    void OweGift(const std::string& notificationId)
    {
        std::vector<std::string> owed = _owedGifts;
        if (std::ranges::find(owed, notificationId) == owed.end())
            owed.push_back(notificationId);
        _owedGifts = owed;
        _preferences.Flush();
        _preferences.WaitForDisk();
    }
    // Called together with crediting the gift, so that both are saved at once; also if the gift no longer exists.
    void ForgetGift(const std::string& notificationId)
    {
        std::vector<std::string> owed = _owedGifts;
        if (std::erase(owed, notificationId) > 0)
            _owedGifts = owed;
    }

    AnalyticsInfos GetAnalyticsInfo() const { return _changedInfo ? *_changedInfo : _analyticsInfo.Get(); }

    // Changes stay in memory until SaveAnalyticsInfo.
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

    Saved<std::vector<std::string>> _owedGifts{this, "_NotificationOwedGifts"};
    Saved<AnalyticsInfos> _analyticsInfo{this, "_NotificationsAnalyticsInfo"};
    std::optional<AnalyticsInfos> _changedInfo;
};
