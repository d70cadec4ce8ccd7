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

void AppAnalytics::TrackCalendarRewardCollectedEvent(int rewardDay)
{
    TrackEvent("calendar_reward_collected", "day", rewardDay);
    if (rewardDay == LastDayNumber)
        TrackEvent("calendar_reward_all_collected");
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

void AppAnalytics::TrackActivityDialogOpen(DialogPlacementType placementType)
{
    TrackEvent("game_screen_activity_dialog_open", {{"placement_type", placementType}});
}

void AppAnalytics::TrackActivityDialogClick(ActivitiesDialogActivityType activityType)
{
    TrackEvent("game_screen_activity_dialog_click", {{"activity_type", activityType}});
}
