#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/dates/DateTime.h"
#include "engine/frame/Clocks.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/vocabulary/TimeSpanText.h"
#include "game/notifications/NotificationsPlayerSettings.h"

void AppAnalytics::TrackNotificationOpenApp(const std::string& notificationId)
{
    Guard([&] { TrackEvent("notification_open_app", GetNotificationParameters(notificationId)); });
}

void AppAnalytics::TrackNotificationDialogShown(const std::string& notificationId)
{
    Guard([&] { TrackEvent("notification_dialog_shown", GetNotificationParameters(notificationId)); });
}

void AppAnalytics::TrackNotificationRewardGet(const std::string& notificationId)
{
    Guard([&] { TrackEvent("notification_reward_get", GetNotificationParameters(notificationId)); });
}

void AppAnalytics::TrackShownRateUsDialogShownEvent(const std::string& dialogType, int count, int level)
{
    TrackEvent("shown_rate_us_dialog_shown", {{"dialog_type", dialogType}, {"count", count}, {"level", level}});
}

void AppAnalytics::TrackNewRateUsDialogClickEvent(const std::string& closeType, bool isStarsClicked, int level)
{
    TrackEvent("new_rate_us_dialog_click", {{"close_type", closeType}, {"stars", isStarsClicked}, {"level", level}});
}

void AppAnalytics::TrackNewRateUsNativeStatusEvent(bool isSuccess, int level, const std::string& error)
{
    AnalyticsMap parameters{{"status", isSuccess}, {"level", level}};
    if (!isSuccess && !error.empty())
        parameters.Set("native_error_message", error);
    TrackEvent("new_rate_us_native_status", std::move(parameters));
}

void AppAnalytics::TrackOpenRating()
{
    TrackEvent("open_rating");
    TrackPropertyCounter("open_rating");
}

void AppAnalytics::TrackAchievementsRating()
{
    TrackEvent("open_achievements");
    TrackPropertyCounter("open_achievements");
}

void AppAnalytics::TrackDeepLinkRestoreSuccess(const std::string& installId, const std::string& linkId)
{
    TrackEvent("deep_link_restore_success", {{"install_id", installId}, {"link_id", linkId}});
}

void AppAnalytics::TrackDeepLinkRestoreFail(
    const std::string& installId, const std::string& linkId, const std::string& reason)
{
    TrackEvent("deep_link_restore_fail", {{"install_id", installId}, {"link_id", linkId}, {"reason", reason}});
}

// Empty for a reminder that the game no longer knows.
AnalyticsMap AppAnalytics::GetNotificationParameters(const std::string& notificationId) const
{
    for (const auto& [slot, info] : Services().Get<NotificationsPlayerSettings>().GetAnalyticsInfo())
    {
        if (info.NotificationId != notificationId)
            continue;
        const TimeSpan clickTime = DateTime::FromTicks(Services().Get<Clocks>().LocalTicks()).TimeOfDay();
        const AnalyticsMap times{{"show_time", info.ScheduledTime}, {"click_time", TimeSpanText(clickTime)}};
        const AnalyticsMap show{{info.IsLockTime ? "show_lock_time" : "show_dynamic_time", times}};
        return {{EnumName(info.IntervalType), AnalyticsMap{{notificationId, show}}}};
    }
    return {};
}
