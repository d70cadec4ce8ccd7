#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "game/advertising/ActivitiesDialogActivityType.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/placements/DialogPlacementType.h"
#include "kit/goods/RewardEventType.h"

namespace
{
constexpr int LastDayNumber = 7;
}

void AppAnalytics::TrackCalendarRewardScreenOpenEvent()
{
    TrackEvent("calendar_reward_screen_open");
}

void AppAnalytics::TrackCalendarRewardScreenCloseEvent()
{
    TrackEvent("calendar_reward_screen_close");
}

void AppAnalytics::TrackCalendarRewardScreenClickExitEvent()
{
    TrackEvent("click_exit_calendar_reward_screen");
}

void AppAnalytics::TrackCalendarRewardScreenTakeEvent(const std::string& placement)
{
    TrackEvent("click_take_calendar_reward_screen", "placement", placement);
}

void AppAnalytics::TrackCalendarRewardCollectedEvent(int rewardDay)
{
    TrackEvent("calendar_reward_collected", "day", rewardDay);
    if (rewardDay == LastDayNumber)
        TrackEvent("calendar_reward_all_collected");
}

void AppAnalytics::TrackCalendarRewardInterruptEvent(int interruptDay)
{
    TrackEvent("calendar_reward_interrupt", "day_interruption", interruptDay);
}

void AppAnalytics::TrackCalendarRewardMechanicEventActiveEvent(RewardEventType type)
{
    Guard(
        [&]
        {
            Saved<int> count = Services().Get<AnalyticsPlayerSettings>().MechanicEventActivateCount(type);
            count += 1;
            TrackEvent("calendar_reward_mechanic_event_activated", EnumName(type), count.Get());
        });
}

void AppAnalytics::TrackCalendarProgressbarRewardCollectedEvent(int chestNumber)
{
    TrackEvent("calendar_progressbar_reward_collected", "chest", chestNumber);
}

void AppAnalytics::TrackCalendarProgressbarRewardAllCollectedEvent()
{
    TrackEvent("calendar_progressbar_reward_all_collected");
}

void AppAnalytics::TrackEventWelcomeGiftOpen()
{
    TrackEvent("welcom_gift_open");
}

void AppAnalytics::TrackEventWelcomeGiftGetReward()
{
    TrackEvent("welcome_gift_get_reward");
}

void AppAnalytics::TrackActivityDialogOpen(DialogPlacementType placementType)
{
    TrackEvent("game_screen_activity_dialog_open", {{"placement_type", placementType}});
}

void AppAnalytics::TrackActivityDialogClick(ActivitiesDialogActivityType activityType)
{
    TrackEvent("game_screen_activity_dialog_click", {{"activity_type", activityType}});
}

void AppAnalytics::TrackActivityDialogClose()
{
    TrackEvent("game_screen_activity_dialog_exit");
}
